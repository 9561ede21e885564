/*
 * Gives the user ways to raise a balance: a rial deposit, a crypto deposit and, for sub-account
 * users, a transfer. Whether the sheet is open is kept in the trade context and not here, which is
 * how the submit button can open it too.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { TransferModal } from '#/components';
import { IMAGE_SRC } from '#/constants/images';
import { useAppNavigation } from '#/data/ui/navigation';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useText } from '#/data/ui/useText';
import { SvIconButton, SvImage, SvListItem, SvModal } from '#/kit';
import { AccountSelectors } from '#/state/account';
import { useAppSelector } from '#/state/hooks';
import { GlobalStyles } from '#/theme/globalStyles';
import { useTradeContext } from './TradeContext';

/**
 * The automatic height lets a row grow with its title and description.
 */
const ROW_STYLE: StyleProp<ViewStyle> = [GlobalStyles.py3, { height: 'auto' }];

/**
 * A plus button with a sheet that offers deposits and transfers. The sheet also opens if the
 * balance is too low for an order.
 */
export const DepositModal = ({ currencyId }: { currencyId: number }) => {
  const text = useText({ namespace: 'trade' });
  const { colors } = useAppTheme();
  const { navigate } = useAppNavigation();
  const { openDeposit, onOpenDeposit, onCloseDeposit } = useTradeContext();
  const isSubAccountUser = useAppSelector(AccountSelectors.isSubAccountUserSelector);

  // Closes the sheet before leaving. The open state is in the context, so it would otherwise still
  // be set when the user comes back. For currency 10 the crypto row navigates with `screen` and
  // `tab` both `CRYPTO_DEPOSIT` and `currencyId` 10; without `params` the spread adds nothing.
  const goTo = (screen: 'RIAL_DEPOSIT' | 'CRYPTO_DEPOSIT', params?: { currencyId: number }) => {
    onCloseDeposit();
    navigate('DEPOSIT', { screen, tab: screen, ...params });
  };

  // Unlike the deposit rows, the transfer closes the sheet only once it has succeeded.
  return (
    <>
      <SvIconButton
        icon="add_circle_Fill"
        aria-label={text('increaseFunds.title')}
        size={16}
        color={colors.primary}
        hitSlop={10}
        edge="end"
        onPress={onOpenDeposit}
      />
      <SvModal
        enableDynamicSizing
        title={text('increaseFunds.title')}
        open={openDeposit}
        onClose={onCloseDeposit}
      >
        <SvListItem
          left={<SvImage source={IMAGE_SRC.RIAL_DEPOSIT} size={40} />}
          title={text('increaseFunds.rial.title')}
          description={text('increaseFunds.rial.description')}
          style={ROW_STYLE}
          onPress={() => goTo('RIAL_DEPOSIT')}
        />
        <SvListItem
          left={<SvImage source={IMAGE_SRC.CRYPTO_DEPOSIT} size={40} />}
          title={text('increaseFunds.crypto.title')}
          description={text('increaseFunds.crypto.description')}
          style={ROW_STYLE}
          onPress={() => goTo('CRYPTO_DEPOSIT', { currencyId })}
        />
        {isSubAccountUser ? <TransferModal variant="listItem" onSuccess={onCloseDeposit} /> : null}
      </SvModal>
    </>
  );
};
