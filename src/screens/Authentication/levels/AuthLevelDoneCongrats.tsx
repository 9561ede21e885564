/*
 * Shows a sheet after a finished verification step and leads the user on from it. The state prop
 * opens the sheet, and closing it clears the route's state param. For a base result the KYC status
 * decides between changing the phone number and making a deposit, while a pending result leads to
 * the home tab.
 */
import { useRef } from 'react';
import { AuthAccesses } from '#/components';
import type { FinishedStep } from '#/constants/routes';
import { useKYC } from '#/data/person/useKYC';
import { useAppNavigation } from '#/data/ui/navigation';
import { useText } from '#/data/ui/useText';
import { SvHint, SvModal, SvText } from '#/kit';
import { ConfirmModalLayout } from '#/layouts';
import type { KYCLevel } from '#/models/kycLevel';
import { GlobalStyles } from '#/theme/globalStyles';

type AuthLevelDoneCongratsProps = { state?: FinishedStep | null; levels?: KYCLevel[] };

const BASE_LEVEL = 2;

const NOTES = {
  base: 'congratsBase',
  'image-pending': 'congratsPending',
  'video-pending': 'proLevelPendingNote',
} as const;

/** Shown after a completed verification step, with a button for what comes next. */
export const AuthLevelDoneCongrats = ({ state, levels }: AuthLevelDoneCongratsProps) => {
  const text = useText({ namespace: ['kyc', 'deposit'] });
  const navigation = useAppNavigation();
  const { kycStatus } = useKYC();
  // Keeps the text during the sheet's closing animation.
  const last = useRef(state);
  // A null state leaves the previous value in place: after 'video-pending' and then null, shown is
  // still 'video-pending'. 'base' applies only if no state has arrived since mounting.
  last.current = state ?? last.current;
  const shown = last.current ?? 'base';

  const isBase = shown === 'base';
  // A missing status counts as not owning the phone, which is why goOn and confirmText check
  // kycStatus as well.
  const ownsPhone = kycStatus?.ownerOfPhone ?? false;
  const accesses = levels?.find(({ id }) => id === BASE_LEVEL)?.accesses;
  const close = () => navigation.setParams({ state: null });

  const goOn = () => {
    close();
    // 'image-pending' goes home, 'base' with ownerOfPhone false opens the phone number steps of
    // AUTHENTICATION_PRO, and 'base' with it true opens the rial deposit. Without a status the
    // last two can't be told apart, so that case goes home too.
    if (!isBase || !kycStatus) navigation.navigate('MAIN_TAB', { screen: 'HOME' }, { pop: true });
    else if (!ownsPhone) navigation.navigate('AUTHENTICATION_PRO', { editPhoneNumberView: true });
    else navigation.navigate('DEPOSIT', { screen: 'RIAL_DEPOSIT', tab: 'RIAL_DEPOSIT' });
  };

  return (
    <SvModal
      open={Boolean(state)}
      onClose={close}
      title={text(isBase ? 'baseLevelDone' : 'proLevelPending')}
      enableDynamicSizing
      disableCloseCallbackOnDismiss
    >
      <ConfirmModalLayout
        enableDynamicSizing
        closeOnConfirm={false}
        confirmText={
          isBase && kycStatus ? text(ownsPhone ? 'rialDeposit' : 'editPhone') : undefined
        }
        onConfirm={goOn}
        contentStyle={GlobalStyles.gp4}
      >
        <SvText>{text(NOTES[shown])}</SvText>
        {isBase && accesses ? (
          <AuthAccesses accesses={accesses} levelId={BASE_LEVEL} activeOnly />
        ) : null}
        {isBase && !ownsPhone ? (
          <SvHint variant="error" iconSize={18} textProps={{ variant: 'body2-regular' }}>
            {text('editPhoneNote')}
          </SvHint>
        ) : null}
      </ConfirmModalLayout>
    </SvModal>
  );
};
