/*
 * Sends the KYC requests, all to the KYC base URL and with the user's token. Queries go through
 * `read`, which pairs a GET with the transformer that shapes the reply. Submissions go through
 * `upload` as multipart-style form fields, because most of them carry a picked file, and they
 * resolve to an `UploadResult` instead of transformed data.
 */
import type { PickedFile } from '#/platform/pickers';
import { chapar } from '#/services/chapar/chapar';
import { type FormField, fetchFormData, type UploadResult } from '#/services/chapar/upload';
import { DateUtils } from '#/utils/dateUtils';
import { NumberUtils } from '#/utils/numberUtils';
import {
  GET_FOREIGNER_ID_TYPES_EP,
  GET_KYC_LEVELS_EP,
  GET_KYC_STATUS_EP,
  GET_KYC_VIDEO_RESULT_EP,
  GET_USER_ACTIONS_EP,
  GET_USER_ID_TYPES_EP,
  PERSONAL_INFO_EP,
  SEND_FOREIGNER_SELFIE_EP,
  SEND_USER_ID_EP,
  SEND_USER_SELFIE_EP,
  SEND_USER_VIDEO_EP,
} from './endpoints';
import {
  getIdTypesDTO,
  getKYCLevelDTO,
  getKYCStatusDTO,
  getKYCVideoResultDTO,
  getPersonalInfoDTO,
  getUserActionsDTO,
} from './transformers';
import type { PersonalInfoForm, UserIdForm } from './types';

/**
 * `Data` is inferred from `dto`, so a getter's result type follows its transformer and needs no
 * annotation.
 */
const read = <Payload, Data>(endpoint: string, dto: (payload: Payload) => Data) =>
  chapar.sendChapar(endpoint, { method: 'get', baseUrlType: 'KYC_URL', setToken: true, dto });

const upload = (endpoint: string, body: FormField[]): Promise<UploadResult> =>
  fetchFormData({ baseUrl: 'KYC_URL', endpoint, method: 'POST', setToken: true, body });

/**
 * The foreigner branch returns early, so a national code or birth date left in the form is not
 * sent for a foreigner. Unfilled optional fields are omitted, not sent blank.
 */
function personalInfoFields(form: PersonalInfoForm): FormField[] {
  const fields: FormField[] = [['name', form.name.trim()]];
  if (form.isForeigner) {
    // Sent only for foreigners; other forms carry no `is_foreigner` field at all.
    fields.push(['is_foreigner', 'true']);
    if (form.idType) fields.push(['identity_type_id', String(form.idType)]);
    if (form.idImage) fields.push(['identity_image', form.idImage]);
    return fields;
  }
  if (form.nationalCode) {
    fields.push(['national_code', NumberUtils.toEnNumber(form.nationalCode)]);
  }
  if (form.birthDate) {
    fields.push(['birth_date', DateUtils.formatDay(form.birthDate)]);
  }
  return fields;
}

export const KYCChapar = {
  getPersonalInfo: () => read(PERSONAL_INFO_EP, getPersonalInfoDTO),
  getKYCStatus: () => read(GET_KYC_STATUS_EP, getKYCStatusDTO),
  getKYCLevel: () => read(GET_KYC_LEVELS_EP, getKYCLevelDTO),
  getKYCVideoResult: () => read(GET_KYC_VIDEO_RESULT_EP, getKYCVideoResultDTO),
  getUserActions: () => read(GET_USER_ACTIONS_EP, getUserActionsDTO),
  getForeignerIdTypes: () => read(GET_FOREIGNER_ID_TYPES_EP, getIdTypesDTO),
  getUserIdTypes: () => read(GET_USER_ID_TYPES_EP, getIdTypesDTO),

  // Posts to the same endpoint that `getPersonalInfo` reads.
  setPersonalInfo: (form: PersonalInfoForm) => upload(PERSONAL_INFO_EP, personalInfoFields(form)),
  sendForeignerSelfie: ({ selfieImage }: { selfieImage: PickedFile }) =>
    upload(SEND_FOREIGNER_SELFIE_EP, [['selfie_image', selfieImage]]),
  sendUserSelfie: ({ image }: { image: PickedFile }) =>
    upload(SEND_USER_SELFIE_EP, [['image', image]]),
  sendUserVideo: ({ video }: { video: PickedFile }) =>
    upload(SEND_USER_VIDEO_EP, [['video', video]]),
  // The id and the flag are sent as text, so an unticked `oldNationalCard` goes out as 'false' and
  // is not left out.
  sendUserId: ({ idType, idImage, oldNationalCard }: UserIdForm) =>
    upload(SEND_USER_ID_EP, [
      ['identity_type_id', String(idType)],
      ['identity_image', idImage],
      ['old_national_card', String(oldNationalCard)],
    ]),
};
