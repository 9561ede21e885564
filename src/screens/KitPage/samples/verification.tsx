/*
 * Renders samples of the identity verification components for users at different stages. The
 * KYCStatus models are built once at module load and shared by the button and action samples,
 * while the access samples use a separate table of permissions. The only state is the switch that
 * shows the video rules.
 */
import { useState } from 'react';
import {
  AuthAccesses,
  AuthAction,
  AuthActionButton,
  AuthBanner,
  AuthSelfieExplanation,
  AuthVideoRules,
  ImageSample,
} from '#/components';
import { IMAGE_SRC } from '#/constants/images';
import { SvButton2 } from '#/kit';
import { KYCStatus } from '#/models/kycStatus';
import { Sample } from '../Sample';

/**
 * The starting point for the people below. Each of them overrides just the fields that set it
 * apart, so a change here reaches all of them.
 */
const NEW = {
  verifyEmailOrPhone: true,
  verifyPhone: true,
  verifyPersonalInfo: false,
  ownerOfPhone: false,
  verifyIdentityImage: false,
  completedKYC: false,
  videoUploaded: false,
  statusId: 1,
  foreignerSelfieImage: false,
  isForeigner: false,
  isRejected: false,
  pending: false,
  previousKYC: false,
};

/**
 * The last three share statusId 2, so rejected and waiting differ from base by a single flag each.
 * The keys also serve as sample titles.
 */
const PEOPLE = {
  new: new KYCStatus(NEW),
  base: new KYCStatus({ ...NEW, statusId: 2 }),
  rejected: new KYCStatus({ ...NEW, statusId: 2, isRejected: true }),
  waiting: new KYCStatus({ ...NEW, statusId: 2, pending: true }),
};

/**
 * The same status goes to each view of the button and to both forms of the action, so their output
 * can be compared for one person.
 */
const Actions = () => (
  <>
    {Object.entries(PEOPLE).map(([name, status]) => (
      <Sample key={name} name={`AuthActionButton, AuthAction: ${name}`}>
        <AuthActionButton status={status} enableStepName />
        <Sample name="ICON, INFO" row>
          <AuthActionButton status={status} view="ICON" />
          <AuthActionButton status={status} view="INFO" />
          <AuthAction status={status} />
        </Sample>
        <AuthAction full status={status} levelId={2} />
      </Sample>
    ))}
  </>
);

/**
 * Ordered by level, starting at level 1: the entry at index 1 belongs to levelId 2 and allows
 * everything but cryptoWithdraw.
 */
const LEVELS = [
  { rialDeposit: false, rialWithdraw: false, cryptoDeposit: true, cryptoWithdraw: false },
  { rialDeposit: true, rialWithdraw: true, cryptoDeposit: true, cryptoWithdraw: false },
  { rialDeposit: true, rialWithdraw: true, cryptoDeposit: true, cryptoWithdraw: true },
];

/**
 * The last sample repeats level 2, so its index into LEVELS and its levelId have to be changed
 * together.
 */
const Levels = () => (
  <Sample name="AuthAccesses">
    {LEVELS.map((accesses, index) => (
      <AuthAccesses key={index + 1} levelId={index + 1} accesses={accesses} />
    ))}
    <AuthAccesses activeOnly disableImage levelId={2} accesses={LEVELS[1]} />
  </Sample>
);

export const Verification = () => {
  // The rules start unmounted and are mounted on the first press; a second press removes them
  // again.
  const [hasRules, setHasRules] = useState(false);
  return (
    <>
      <Sample name="AuthBanner">
        <AuthBanner />
      </Sample>
      <Levels />
      <Actions />
      <Sample name="AuthVideoRules">
        <SvButton2 size="sm" testID="rules" onPress={() => setHasRules(!hasRules)}>
          AuthVideoRules
        </SvButton2>
        {hasRules ? <AuthVideoRules /> : null}
      </Sample>
      <Sample name="ImageSample">
        <ImageSample source={IMAGE_SRC.KYC_SELFIE.PASSPORT} title="کارت ملی" />
      </Sample>
      <Sample name="AuthSelfieExplanation">
        <AuthSelfieExplanation />
      </Sample>
    </>
  );
};
