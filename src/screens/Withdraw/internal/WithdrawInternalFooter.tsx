/*
 * Shows the entered amount, a note on the fee and one button, whose action depends on how far the
 * user's account is set up. It leads to authentication first, then to the security settings, and
 * submits the transfer through the provider only when both conditions are met.
 */
import { KeyValue } from '#/components';
import { useKYC } from '#/data/person/useKYC';
import { useAppNavigation } from '#/data/ui/navigation';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvHint, SvText, SvView } from '#/kit';
import { FooterLayout } from '#/layouts';
import { RichText } from '#/locales/RichText';
import { GlobalStyles } from '#/theme/globalStyles';
import { addComma, toEnNumber } from '#/utils/numberUtils';
import { useWithdrawInternalContext } from './WithdrawInternalProvider';

const SubmitButton = () => {
  const text = useText({ namespace: ['withdraw', 'kyc'] });
  const { navigate } = useAppNavigation();
  const { kycStatus, twoFa } = useKYC();
  const { onSubmit } = useWithdrawInternalContext();
  // The first unmet condition wins. A status that is still undefined counts as unmet: `!undefined`
  // is true, so the button leads to authentication until `kycStatus` is there. An authenticated
  // user without `isGAuthEnable` is sent to SECURITY.
  const { label, press } = !kycStatus?.isProAuthenticated()
    ? {
        label: text('authentication', { ns: 'kyc' }),
        press: () => navigate('AUTHENTICATION', {}),
      }
    : !twoFa?.isGAuthEnable
      ? { label: text('enableGA'), press: () => navigate('SECURITY') }
      : { label: text('requestWithdrawal'), press: onSubmit };
  // The key creates a new button when the label changes, so no state of the old one, such as a
  // running press, carries over to a different action.
  return (
    <SvButton2 key={label} fullWidth size="lg" onPress={press}>
      {label}
    </SvButton2>
  );
};

export const WithdrawInternalFooter = () => {
  const text = useText({ namespace: 'withdraw' });
  // The amount is text as typed, so its digits are converted before the commas are added. Without
  // a currency the precision is 0 and no symbol follows.
  const { watch, currency } = useWithdrawInternalContext();
  return (
    <FooterLayout staticHeight={false} withAbsolutePosition={false}>
      <SvView style={[GlobalStyles.w100, GlobalStyles.gp3, GlobalStyles.pb4]}>
        <KeyValue
          label={text('amount')}
          value={addComma(toEnNumber(watch('amount')), {
            precision: currency?.precision ?? 0,
            postFixChar: currency?.symbol.toUpperCase(),
          })}
          valueProps={{ ltr: true, variant: 'body1-bold' }}
        />
        <SvHint textProps={{ variant: 'body2-regular' }}>
          <RichText
            ns="withdraw"
            i18nKey="internal.fee"
            components={[<SvText key="free" variant="body2-bold" />]}
          />
        </SvHint>
        <SubmitButton />
      </SvView>
    </FooterLayout>
  );
};
