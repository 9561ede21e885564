/*
 * Configures the shared currency picker for transfers: margin currencies plus rial, with balances
 * of the given account. A currency is disabled unless its available rial value is above 0, so a
 * missing asset, which counts as 0, is disabled too.
 */
import { CurrencySelect } from '#/components/CurrencySelect/CurrencySelect';
import type { AccountType } from '#/constants/enums';
import type { Currency } from '#/models/currency';

/** Only currencies with a balance in the source wallet can be selected. */
const isWorthless = ({ asset }: Currency) => !((asset?.availableRialEq() ?? 0) > 0);

type CurrencyIdSelectorProps = {
  value: number;
  disabled?: boolean;
  /**
   * The wallet whose balances are listed, so it should be the source of the transfer.
   */
  assetsAccount?: `${AccountType}`;
  onChange: (currencyId: number) => void;
};

export const CurrencyIdSelector = ({
  value,
  disabled,
  assetsAccount,
  onChange,
}: CurrencyIdSelectorProps) => (
  <CurrencySelect
    fullScreen
    useMarginCurrencies
    withRial
    backgroundSeparator
    listVariant="asset"
    storageName="search"
    assetsAccount={assetsAccount}
    disableRule={isWorthless}
    disabled={disabled}
    currencyId={value}
    onItemPress={onChange}
  />
);
