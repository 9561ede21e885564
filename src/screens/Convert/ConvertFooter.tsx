/*
 * Holds the submit button and the two modals that follow it. Submitting requests a quote,
 * `ConvertDetailModal` lets the user accept it, `onVerify` carries it out, and
 * `ConvertVerificationModal` reports the success. Guests get a button to the login screen instead.
 */
import { useWatch } from 'react-hook-form';
import { useIsLoggedIn } from '#/data/person/useIsLoggedIn';
import { useAppNavigation } from '#/data/ui/navigation';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvHint, SvText, SvView } from '#/kit';
import { RichText } from '#/locales/RichText';
import { GlobalStyles } from '#/theme/globalStyles';
import { useOneAtATime } from '#/utils/secondTap';
import { ConvertDetailModal } from './ConvertDetailModal';
import { useConvertContext } from './ConvertProvider';
import { ConvertVerificationModal } from './ConvertVerificationModal';
import { useVerifyConvert } from './convertData';
import { useSideLook } from './useSideLook';

export const ConvertFooter = () => {
  const text = useText({ namespace: 'convert' });
  const isLoggedIn = useIsLoggedIn();
  const { replace, navigateWalletScreen } = useAppNavigation();
  // Kept apart from the form, so the success modal stays open when the form changes.
  const success = useOpenClose();
  const {
    convertType,
    conversionId,
    control,
    change,
    createConvertReset,
    handleSubmit,
    onSubmit,
    reset,
  } = useConvertContext();
  const { onSendPostRequest } = useVerifyConvert();
  const { label, buttonProps } = useSideLook(
    text('convert.submitOrder'),
    useWatch({ control, name: 'orderSide' }),
  );

  const onVerify = useOneAtATime(async () => {
    // Without a quote there is nothing to verify.
    if (!conversionId) return;
    // There are three outcomes: done, possibly done, and neither. In the last case nothing changes
    // here, so the quote stays open and can be tried again.
    const { success: isDone, mayBeDone } = await onSendPostRequest(conversionId);
    if (isDone) {
      success.onOpen();
      // Only the detail modal is left at this point. The success modal still reads its currencies
      // and amounts from the quote, so `createConvertReset` has to wait until that modal is
      // closed.
      change({ type: 'quoteLeft' });
    } else if (mayBeDone) {
      // Without emptied amounts, two more taps on the same place would convert again.
      reset(false);
    }
  });

  return (
    <SvView style={[GlobalStyles.w100, GlobalStyles.gp3, GlobalStyles.pb4]}>
      <SvHint textProps={{ variant: 'body2-regular' }}>
        <RichText
          i18nKey={`${convertType}.commission`}
          ns="convert"
          components={[<SvText key="zero" variant="body2-bold" />]}
        />
      </SvHint>
      {isLoggedIn ? (
        <SvButton2 fullWidth {...buttonProps} onPress={handleSubmit(onSubmit)}>
          {label}
        </SvButton2>
      ) : (
        <SvButton2 fullWidth onPress={() => replace('LOGIN_SIGNUP')}>
          {text('convert.login')}
        </SvButton2>
      )}
      <ConvertDetailModal onVerify={onVerify} />
      <ConvertVerificationModal
        open={success.open}
        onClose={() => {
          // Keeps the chosen currencies, since only a full reset returns them to their defaults.
          reset(false);
          success.onClose();
          createConvertReset();
        }}
        onNavigate={() => navigateWalletScreen('SPOT')}
      />
    </SvView>
  );
};
