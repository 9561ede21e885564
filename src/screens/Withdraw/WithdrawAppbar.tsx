/*
 * Builds the header of the withdraw screens, with a tutorial button and a shortcut to the
 * withdrawal history. Both follow the tab in the route parameters.
 */
import type { NativeStackHeaderProps } from '@react-navigation/native-stack';
import { AppbarAction, TutorialButton } from '#/components';
import type { WithdrawParams } from '#/constants/routes';
import { useAppNavigation } from '#/data/ui/navigation';
import { useText } from '#/data/ui/useText';
import { SvView } from '#/kit';
import { SvAppbar } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';

const WithdrawStackScreenAppbar = (props: NativeStackHeaderProps) => {
  const text = useText();
  const { navigate } = useAppNavigation();
  // A route opened without parameters has undefined here; the fallback makes tab undefined, and
  // the header then behaves as for coins.
  const { tab } = (props.route.params ?? {}) as WithdrawParams;
  const isRial = tab === 'RIAL_WITHDRAW';
  return (
    <SvAppbar
      {...props}
      title={text('withdraw')}
      transparent
      actionsNode={
        <>
          <TutorialButton product={isRial ? 'rial-deposit-withdraw' : 'crypto-deposit-withdraw'} />
          <SvView style={GlobalStyles.p1}>
            <AppbarAction
              icon="history"
              onPress={() =>
                navigate('TRANSACTIONS_SPOT', {
                  tab: 'withdraw',
                  currencyVariant: isRial ? 'rial' : 'cryptocurrency',
                })
              }
            />
          </SvView>
        </>
      }
    />
  );
};

/**
 * The navigator calls this as a plain function, so the hooks have to live in the component that it
 * returns.
 */
export const generateWithdrawStackHeader = (props: NativeStackHeaderProps) => (
  <WithdrawStackScreenAppbar {...props} />
);
