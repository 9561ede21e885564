/*
 * Collects the national code and birth date that identify a user during GA deactivation. A valid
 * submit posts both with the uuid from the route's params, and once accepted it opens the video
 * screen with the two values added to those params. Ticking the foreigner box disables both inputs
 * and turns the button into one that opens the support sheet, so for foreigners nothing is
 * validated or posted from here.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { Controller, useForm } from 'react-hook-form';
import { GuideAccordion } from '#/components';
import { PHONE_CALL_URL } from '#/constants/env';
import type { RootStackParamList } from '#/constants/routes';
import { usePostRequest } from '#/data/requests/usePostRequest';
import { useAppNavigation } from '#/data/ui/navigation';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvCheckbox, SvDateInput, SvModal, SvText, SvTextInput, SvView } from '#/kit';
import { FormLayout, ScreenWrapper } from '#/layouts';
import { AuthChapar } from '#/services/auth/authChapar';
import { GlobalStyles } from '#/theme/globalStyles';
import { trimUnseen } from '#/utils/copiedText';
import { DateUtils } from '#/utils/dateUtils';
import { DeviceFunction } from '#/utils/deviceFunction';
import { toEnNumber } from '#/utils/numberUtils';
import { isBirthDateValid, isNationalCodeValid } from '#/utils/validationUtils';

type GADInfoForm = { isForeigner: boolean; nationalCode?: string; birthDate?: Date };

/**
 * Only the checkbox has a default. The code and the date start as undefined, which is why the text
 * input below falls back to an empty string to stay controlled.
 */
export const DEFAULT_GAD_INFO_FORM_FIELDS: GADInfoForm = { isForeigner: false };

/** Refers foreigners to support: without a national code their identity can't be checked here. */
const SupportSheet = ({ open, onClose }: { open: boolean; onClose: () => void }) => {
  // The chat button closes the sheet and moves to another screen, while the call button leaves the
  // sheet open behind the phone call.
  const text = useText({ namespace: 'auth' });
  const { navigate } = useAppNavigation();
  return (
    <SvModal open={open} onClose={onClose} title={text('support')} enableDynamicSizing>
      <SvView style={[GlobalStyles.px4, GlobalStyles.gp6]}>
        <SvText>{text('gaDeactivationSupportNote')}</SvText>
        <SvView style={GlobalStyles.gp3}>
          <SvButton2
            endIcon="mode_comment"
            onPress={() => {
              // Close first: the info screen can stay mounted beneath the support screen, and a
              // sheet left open would still be there when the user comes back.
              onClose();
              navigate('SUPPORT');
            }}
          >
            {text('supportChat')}
          </SvButton2>
          <SvButton2
            variant="outlined"
            color="secondary"
            endIcon="headset_mic"
            onPress={() => void DeviceFunction.callPhone(PHONE_CALL_URL)}
          >
            {text('supportCall')}
          </SvButton2>
        </SvView>
      </SvView>
    </SvModal>
  );
};

export const GADeactivationInfoScreen = () => {
  const text = useText({ namespace: ['auth', 'kyc'] });
  const { params } = useRoute<RouteProp<RootStackParamList, 'GA_DEACTIVATION_INFO'>>();
  const { navigate } = useAppNavigation();
  const { control, handleSubmit, watch, clearErrors } = useForm({
    defaultValues: DEFAULT_GAD_INFO_FORM_FIELDS,
  });
  const support = useOpenClose();
  // `watch` renders the screen again when the box changes, which is needed because the flag picks
  // the button's title, its handler and the disabled state of both inputs.
  const isForeigner = watch('isForeigner');

  const { onSendPostRequest } = usePostRequest({
    service: AuthChapar.authenticateGADeactivationInfo,
    // Both values come from the callback's second argument and not from the form, where the date
    // is still a `Date` object. They join the existing params, so the uuid travels on to the video
    // screen too.
    onAccepted: (_data, { birthDate, nationalCode }) =>
      navigate('GA_DEACTIVATION_VIDEO', { ...params, birthDate, nationalCode }),
  });
  // Runs only once the field rules have passed. The date is reduced to a formatted day and the
  // code goes through `toEnNumber` before they are posted.
  const send = handleSubmit(({ nationalCode, birthDate }) => {
    // The form type leaves `birthDate` optional, so this check narrows it for `formatDay`; without
    // a date nothing is sent.
    if (!birthDate) return;
    void onSendPostRequest({
      uuid: params.uuid,
      birthDate: DateUtils.formatDay(birthDate),
      nationalCode: toEnNumber(nationalCode),
    });
  });

  return (
    <ScreenWrapper fullScreen withBottomSafeView bgColor="surface">
      <FormLayout
        style={GlobalStyles.p4}
        buttonTitle={text(isForeigner ? 'support' : 'confirmContinue', { ns: 'auth' })}
        onSubmit={isForeigner ? support.onOpen : send}
      >
        <SvText>{text('gaDeactivationInfoNote')}</SvText>
        <Controller
          control={control}
          name="nationalCode"
          rules={{ validate: { isNationalCodeValid } }}
          render={({ field, fieldState }) => (
            <SvTextInput
              label={text('nationalCode')}
              placeholder={text('nationalPlaceholder')}
              keyboardType="numeric"
              ltr
              disabled={isForeigner}
              value={field.value ?? ''}
              onChange={(code) => field.onChange(trimUnseen(code))}
              fieldState={fieldState}
            />
          )}
        />
        <Controller
          control={control}
          name="isForeigner"
          render={({ field }) => (
            <SvCheckbox
              label={text('foreign')}
              value={field.value}
              onChange={(foreign) => {
                field.onChange(foreign);
                // Errors from an earlier submit would otherwise stay on inputs that have just been
                // disabled, and the foreigner's button runs no validation that could remove them.
                // The typed values are kept: `disabled` is given to the inputs and not to
                // `Controller`, so the form still holds them when the box is unticked.
                clearErrors();
              }}
            />
          )}
        />
        <Controller
          control={control}
          name="birthDate"
          rules={{ validate: { isBirthDateValid } }}
          render={({ field, fieldState }) => (
            <SvDateInput
              label={text('birthday')}
              placeholder={text('birthdayPlaceholder')}
              ltr
              disabled={isForeigner}
              value={field.value}
              onChange={field.onChange}
              fieldState={fieldState}
            />
          )}
        />
        <GuideAccordion type="guides" tab="GADInfo" count={2} ns="AUTH" openDefault />
      </FormLayout>
      <SupportSheet open={support.open} onClose={support.onClose} />
    </ScreenWrapper>
  );
};
