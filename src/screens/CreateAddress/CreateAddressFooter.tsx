/*
 * Shows the submit button, or a warning in its place, together with the dialog for the
 * confirmation codes. The context's `unconfirmed` drives the dialog: it is open while that value
 * isn't null, and its details come from there.
 */
import { ActivateGAWarning, AddressCodes } from '#/components';
import { useUser } from '#/data/person/user';
import { useText } from '#/data/ui/useText';
import { SvButton2 } from '#/kit';
import { FooterLayout } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';
import { useCreateAddressContext } from './CreateAddressProvider';

export const CreateAddressFooter = () => {
  const text = useText({ namespace: 'addresses' });
  const { twoFaStatus } = useUser();
  const { unconfirmed, onCloseCodes, onResendCode, onSubmitCodes, onSubmit, handleSubmit } =
    useCreateAddressContext();
  // The button needs `isGAuthEnable` to be true, so the warning also appears while `twoFaStatus`
  // is missing. `handleSubmit` calls `onSubmit` only after the form's rules have passed.
  return (
    <FooterLayout staticHeight={false} withAbsolutePosition={false} style={GlobalStyles.pb4}>
      {twoFaStatus?.isGAuthEnable ? (
        <SvButton2 style={GlobalStyles.flex1} onPress={handleSubmit(onSubmit)}>
          {text('submitText')}
        </SvButton2>
      ) : (
        <ActivateGAWarning hintMessage={text('authMessage')} />
      )}
      <AddressCodes
        open={unconfirmed !== null}
        withSMS={unconfirmed?.smsVerification}
        sentTo={unconfirmed?.verificationStatus.cellNumber}
        remained={unconfirmed?.verificationStatus.remained}
        onSendCode={onResendCode}
        onSubmit={onSubmitCodes}
        onClose={onCloseCodes}
      />
    </FooterLayout>
  );
};
