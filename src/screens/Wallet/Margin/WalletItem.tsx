/*
 * Draws one currency of the margin wallet as a row that opens the details of that currency. The
 * top line has the coin and its total, and the line below has the available amount, the debt and
 * the net asset. All figures are formatted by the fund itself.
 */
import { memo, useMemo } from 'react';
import { CoinIcon, NextIcon, PrivateText } from '#/components';
import { useCurrency } from '#/data/markets/currencies';
import { useAppNavigation } from '#/data/ui/navigation';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useText } from '#/data/ui/useText';
import { SvPressable, SvText, SvView } from '#/kit';
import type { UserFund } from '#/models/userFund';
import { GlobalStyles } from '#/theme/globalStyles';

type ItemKeyValueProps = { label: string; value: string; end?: boolean };

/**
 * Columns share the width equally through flex1. The last one sets end, so its text lines up with
 * the right or left edge the total above it uses.
 */
const ItemKeyValue = ({ label, value, end = false }: ItemKeyValueProps) => (
  <SvView
    style={[GlobalStyles.flex1, end ? GlobalStyles.alignItemsEnd : GlobalStyles.alignItemsStart]}
  >
    <SvText variant="caption-regular" color="textSecondary">
      {label}
    </SvText>
    <PrivateText ltr fitView variant="body2-regular">
      {value}
    </PrivateText>
  </SvView>
);

/**
 * The column labelled as credit value shows the fund's debt.
 */
const WalletItemDetails = ({ fund }: { fund: UserFund }) => {
  const text = useText({ namespace: 'margin' });
  const currency = useCurrency(fund.currencyId);
  // The row renders again with new prices, while its coin stays the same. Keeping the element lets
  // React skip the icon until the currency changes.
  const icon = useMemo(() => <CoinIcon showName size={24} currency={currency} />, [currency]);
  return (
    <>
      <SvView style={GlobalStyles.flexRowBetween}>
        <SvView style={[GlobalStyles.flexRowStart, GlobalStyles.gp1]}>
          {icon}
          <NextIcon active={false} />
        </SvView>
        <SvView style={GlobalStyles.alignItemsEnd}>
          <SvText variant="caption-regular" color="textSecondary">
            {text('wallet.details.asset')}
          </SvText>
          <PrivateText ltr variant="body2-bold">
            {fund.totalStr()}
          </PrivateText>
        </SvView>
      </SvView>
      <SvView style={[GlobalStyles.flexRow, GlobalStyles.gp2]}>
        <ItemKeyValue label={text('wallet.table.available')} value={fund.availableStr()} />
        <ItemKeyValue label={text('wallet.table.creditValue')} value={fund.debtStr()} />
        <ItemKeyValue end label={text('wallet.table.pureAsset')} value={fund.pureAssetStr()} />
      </SvView>
    </>
  );
};

/**
 * The memo compares the fund by reference. The context creates new UserFund objects when prices
 * change, and that is what redraws the row: a fund changed in place would keep its old figures on
 * the screen.
 */
export const WalletItem = memo(({ fund }: { fund: UserFund }) => {
  const { colors } = useAppTheme();
  const { navigate } = useAppNavigation();
  // Identifies the row for the tests and the details screen alike, as the fund's currency is all
  // that screen is given.
  const { currencyId } = fund;
  return (
    <SvPressable
      touchable
      testID={`margin-fund-${currencyId}`}
      onPress={() => navigate('WALLET_MARGIN_ID', { currencyId })}
      style={[
        GlobalStyles.px4,
        GlobalStyles.py3,
        GlobalStyles.gp2,
        {
          backgroundColor: colors.surface,
          borderBottomWidth: 1,
          borderBottomColor: colors.divider,
        },
      ]}
    >
      <WalletItemDetails fund={fund} />
    </SvPressable>
  );
});
