/*
 * Builds the header of the deposit screen, whose tutorial and history shortcut follow the tab
 * named in the route params. `DepositStack` updates those params on each tab press, so the header
 * needs no access to the tab navigator.
 */
import type { NativeStackHeaderProps } from '@react-navigation/native-stack';
import { AppbarAction, TutorialButton } from '#/components';
import type { DepositParams } from '#/constants/routes';
import { useAppNavigation } from '#/data/ui/navigation';
import { useText } from '#/data/ui/useText';
import { SvView } from '#/kit';
import { SvAppbar } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';

const DepositStackScreenAppbar = (props: NativeStackHeaderProps) => {
  const text = useText();
  const { navigate } = useAppNavigation();
  // The params may be absent. Anything but `CRYPTO_DEPOSIT` counts as rial, which agrees with the
  // tab that `DepositStack` opens by default.
  const { tab } = (props.route.params ?? {}) as DepositParams;
  const isCrypto = tab === 'CRYPTO_DEPOSIT';
  return (
    <SvAppbar
      {...props}
      title={text('deposit')}
      transparent
      actionsNode={
        <>
          <TutorialButton
            product={isCrypto ? 'crypto-deposit-withdraw' : 'rial-deposit-withdraw'}
          />
          <SvView style={GlobalStyles.p1}>
            <AppbarAction
              icon="history"
              onPress={() =>
                navigate('TRANSACTIONS_SPOT', {
                  tab: 'deposit',
                  currencyVariant: isCrypto ? 'cryptocurrency' : 'rial',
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
 * Called as a plain function to produce the header, so the hooks live in the component it returns.
 */
export const generateDepositStackHeader = (props: NativeStackHeaderProps) => (
  <DepositStackScreenAppbar {...props} />
);
