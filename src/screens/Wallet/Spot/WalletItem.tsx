/*
 * Draws one row of the spot wallet's list: the coin at one end, the amount with its worth below it
 * at the other. A press opens the page of that currency and hands over just the `currencyId`, so
 * that page loads the balance for itself.
 */
import { memo } from 'react';
import { CoinIcon, PrivateText } from '#/components';
import { usePureQuoteFund } from '#/data/money/quoteFund';
import { useAppNavigation } from '#/data/ui/navigation';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { SvPressable, SvView } from '#/kit';
import type { UserFund } from '#/models/userFund';
import { GlobalStyles } from '#/theme/globalStyles';

const WalletItemDetails = ({ fund }: { fund: UserFund }) => {
  // Both valuations are calculated during render, so the row has to render again to show a newer
  // price.
  const { value, symbol } = usePureQuoteFund(fund.pureAssetRialEq(), fund.pureAssetUsdtEq());
  return (
    <SvView style={[GlobalStyles.flexRowBetween, GlobalStyles.py2, GlobalStyles.gp2]}>
      <CoinIcon currency={fund.getCurrency} />
      <SvView style={GlobalStyles.alignItemsEnd}>
        <PrivateText ltr variant="body2-medium">
          {fund.pureAssetStr()}
        </PrivateText>
        <PrivateText ltr variant="caption-regular" color="textSecondary">
          {`${value} ${symbol}`}
        </PrivateText>
      </SvView>
    </SvView>
  );
};

type WalletItemProps = { fund: UserFund; isLast: boolean };

/**
 * `memo` compares `fund` by identity. The row is redrawn when the context builds new `UserFund`
 * objects, while a fund changed in place would keep its old text.
 */
export const WalletItem = memo(({ fund, isLast }: WalletItemProps) => {
  const { colors } = useAppTheme();
  const { navigate } = useAppNavigation();
  const { currencyId } = fund;
  return (
    <SvPressable
      touchable
      testID={`fund-${currencyId}`}
      onPress={() => navigate('WALLET_SPOT_ID', { currencyId })}
      style={[
        GlobalStyles.mx4,
        !isLast && { borderBottomWidth: 1, borderBottomColor: colors.divider },
      ]}
    >
      <WalletItemDetails fund={fund} />
    </SvPressable>
  );
});
