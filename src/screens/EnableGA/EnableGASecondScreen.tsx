/*
 * Shows the new authenticator key as a QR code and as text, and asks for confirmation before the
 * set-up goes on. `EnableGASecondScreen` calls `useAuthenticatorKey` once and hands the result to
 * the view, so the footer and the view depend on the same key. The footer is disabled until a key
 * exists. Its press opens the modal, and confirming there leads to the third step.
 */
import { CopyIconButton, PaginatedListFailed, QrCode } from '#/components';
import { useUser } from '#/data/person/user';
import { useAppNavigation } from '#/data/ui/navigation';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';
import { SvCard, SvHint, SvModal, SvText, SvView } from '#/kit';
import { ConfirmModalLayout, EnableGAFooter, ListLayout } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';
import { provisioningUri, useAuthenticatorKey } from './authenticatorKey';
import { StepPage } from './StepPage';

const QR_SIZE = 180;

/**
 * Offers the key as text for users who cannot scan the QR code, for example because the app runs
 * on the same phone.
 */
const CodeBox = ({ code }: { code: string }) => (
  <SvCard
    variant="outlined"
    style={[GlobalStyles.w100, GlobalStyles.flexRowStart, GlobalStyles.gp2, GlobalStyles.p3]}
  >
    <CopyIconButton text={code} />
    <SvText ltr forceEn variant="body1-medium" style={GlobalStyles.flexShrink}>
      {code}
    </SvText>
  </SvCard>
);

const EnableGASecondView = ({ secret }: { secret: ReturnType<typeof useAuthenticatorKey> }) => {
  const text = useText({ namespace: 'security' });
  const { user } = useUser();
  // `isFetching` is also true during a refetch with a key already loaded. The loading state then
  // hides the old key, which the new request invalidates.
  const { data: key, isFetching, refetch } = secret;
  // The URI in the QR code contains a label taken from the user, so it cannot be built without
  // one.
  if (!user) return null;
  // The children are created even while the layout shows its loading or empty state. That is why
  // `key` is tested again below: otherwise a URI could be built from an undefined key.
  return (
    <ListLayout
      isLoading={isFetching}
      isEmpty={!key}
      emptyComponent={
        <PaginatedListFailed
          text={text('messages.requestFailed', { isCommon: true })}
          onRetry={refetch}
        />
      }
    >
      <SvView style={[GlobalStyles.w100, GlobalStyles.gp6, { maxWidth: 700 }]}>
        <SvHint variant="warning" textProps={{ variant: 'body2-regular' }}>
          {text('gaSection.warning')}
        </SvHint>
        <SvText variant="body1-regular">{text('gaSection.stepTwoDetails')}</SvText>
        {key ? <QrCode value={provisioningUri(key, user)} size={QR_SIZE} /> : null}
        <CodeBox code={key ?? ''} />
      </SvView>
    </ListLayout>
  );
};

type ConfirmationModalProps = { open: boolean; onClose: () => void; onConfirm: () => void };

const ConfirmationModal = ({ open, onClose, onConfirm }: ConfirmationModalProps) => {
  const text = useText({ namespace: 'security' });
  return (
    <SvModal
      open={open}
      title={text('gaSection.confirmation')}
      enableDynamicSizing
      onClose={onClose}
    >
      <ConfirmModalLayout enableDynamicSizing onCancel={onClose} onConfirm={onConfirm}>
        <SvText variant="body1-regular">{text('gaSection.confirmationText')}</SvText>
      </ConfirmModalLayout>
    </SvModal>
  );
};

export const EnableGASecondScreen = () => {
  // The key is dropped from the cache once this screen unmounts. Opening the step again therefore
  // creates another key, and an entry made from the earlier one no longer works.
  const secret = useAuthenticatorKey();
  const { navigate } = useAppNavigation();
  // Opened by the footer. Confirming just navigates; the code is not checked until the third step.
  const { open, onOpen, onClose } = useOpenClose();
  return (
    <StepPage footer={<EnableGAFooter step={2} disabled={!secret.data} onPress={onOpen} />}>
      <EnableGASecondView secret={secret} />
      <ConfirmationModal
        open={open}
        onClose={onClose}
        onConfirm={() => navigate('ENABLE_GA_THIRD')}
      />
    </StepPage>
  );
};
