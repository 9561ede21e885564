import type { NativeStackHeaderProps } from '@react-navigation/native-stack';
import { CoinAvatar } from '#/components';
import { RIAL_CURRENCY_ID } from '#/constants/identifiers';
import { useCurrency } from '#/data/markets/currencies';
import { SvAppbar } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';

/** The currency id in the route's parameters. Defaults to rial. */
export const currencyOf = (params: object | undefined): number =>
  (params && 'currencyId' in params && Number(params.currencyId)) || RIAL_CURRENCY_ID;

/** An app bar that shows the currency instead of a title. */
export const CurrencyAppbar = (props: NativeStackHeaderProps) => {
  const currency = useCurrency(currencyOf(props.route.params));
  return (
    <SvAppbar {...props} noContent containerStyle={GlobalStyles.alignItemsCenter}>
      <CoinAvatar currency={currency} size="lg" />
    </SvAppbar>
  );
};
