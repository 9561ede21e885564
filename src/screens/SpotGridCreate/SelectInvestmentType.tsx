/*
 * Lets the user choose whether to invest the quote currency alone or together with the base
 * currency. Both choices and the menu's anchor are drawn by the same component, so the closed menu
 * looks like the chosen item. The choice travels as one boolean: `value` comes in from the parent,
 * and the menu hands the picked one to `onChange`.
 */
import { SvAvatar, SvMenu, SvText, SvView } from '#/kit';
import type { Currency } from '#/models/currency';
import { GlobalStyles } from '#/theme/globalStyles';

type InvestmentOptionsProps = { useBase: boolean; quoteCurrency: Currency; baseCurrency: Currency };

const InvestmentOptions = ({ useBase, quoteCurrency, baseCurrency }: InvestmentOptionsProps) => {
  // The quote currency comes first in both cases. The base currency is only appended, so the label
  // reads "quote + base" and the plus sign stands before the second icon.
  const currencies = useBase ? [quoteCurrency, baseCurrency] : [quoteCurrency];
  return (
    <SvView
      role="img"
      aria-label={currencies.map((currency) => currency.nameText()).join(' + ')}
      style={[GlobalStyles.flexRowStart, GlobalStyles.gp2]}
    >
      {currencies.map((currency, place) => (
        <SvView key={currency.currencyId} style={[GlobalStyles.flexRowStart, GlobalStyles.gp2]}>
          {place > 0 ? <SvText>+</SvText> : null}
          <SvAvatar src={currency.iconUrl()} size={24} />
        </SvView>
      ))}
    </SvView>
  );
};

type SelectInvestmentTypeProps = {
  /** Whether the user also invests the base currency. */
  value: boolean;
  quoteCurrency?: Currency;
  baseCurrency?: Currency;
  onChange: (useBase: boolean) => void;
};

export const SelectInvestmentType = ({
  value,
  quoteCurrency,
  baseCurrency,
  onChange,
}: SelectInvestmentTypeProps) => {
  // The options need both currencies, so nothing is rendered until the two are there.
  if (!quoteCurrency || !baseCurrency) return null;
  const options = (useBase: boolean) => (
    <InvestmentOptions
      useBase={useBase}
      quoteCurrency={quoteCurrency}
      baseCurrency={baseCurrency}
    />
  );
  return (
    <SvMenu
      background="surface"
      anchor={options(value)}
      items={[false, true].map((useBase) => ({
        key: String(useBase),
        value: useBase,
        component: options(useBase),
      }))}
      onChange={onChange}
    />
  );
};
