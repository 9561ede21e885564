/*
 * Draws one currency of the wallet as an accordion row: the header has the total and its quoted
 * value, and the content splits the amount by account type. The caller owns the set of expanded
 * currencies, which the row reads when it mounts and updates on each press. That way a row
 * scrolled out of the list comes back in the state in which the user left it.
 */
import { Fragment, useState } from 'react';
import { CoinIcon, PrivateText } from '#/components';
import type { AccountType } from '#/constants/enums';
import { ACCOUNT_SORT } from '#/constants/identifiers';
import { useText } from '#/data/ui/useText';
import { SvAccordion, SvCard, SvDivider, SvText, SvView } from '#/kit';
import type { CurrencyFundDetails } from '#/models/currencyFundDetails';
import { GlobalStyles } from '#/theme/globalStyles';
import { addComma } from '#/utils/numberUtils';
import { accountLabel } from './accountLabel';
import { QuoteFundPrivateText } from './QuoteFundPrivateText';

type CurrencyItemInfoProps = { currencyFundDetails: CurrencyFundDetails };

const VALUE_LOOK = { variant: 'caption-regular', color: 'textSecondary' } as const;

/** The amount of the currency in each type of account. */
const CurrencyItemInfo = ({ currencyFundDetails }: CurrencyItemInfoProps) => {
  const text = useText();
  const { totalByAccounts, totalRialEqByAccounts, getCurrency } = currencyFundDetails;
  // Drops accounts with exactly zero but keeps negative amounts: MAIN 3, BOT 0 and CROSS_MARGIN -2
  // leave MAIN and CROSS_MARGIN. ACCOUNT_SORT sets the order, and a type absent from it would come
  // first, since indexOf gives -1. The filter returns a new array, so sorting in place changes no
  // shared data.
  const accounts = (Object.keys(totalByAccounts) as AccountType[])
    .filter((accountType) => totalByAccounts[accountType] !== 0)
    .sort((a, b) => ACCOUNT_SORT.indexOf(a) - ACCOUNT_SORT.indexOf(b));
  return (
    <SvCard bgColor="background" topRounded bottomRounded style={GlobalStyles.gp3}>
      {accounts.map((accountType, index) => (
        <Fragment key={accountType}>
          {index > 0 ? <SvDivider /> : null}
          <SvView style={GlobalStyles.flexRowBetween}>
            <SvText variant="body2-medium">{accountLabel(text, accountType)}</SvText>
            <SvView style={GlobalStyles.alignItemsEnd}>
              <PrivateText ltr variant="body2-medium" lineHeight={25}>
                {addComma(totalByAccounts[accountType], {
                  precision: getCurrency.precision,
                  negativeStandard: true,
                })}
              </PrivateText>
              <QuoteFundPrivateText
                value={totalRialEqByAccounts[accountType] ?? 0}
                {...VALUE_LOOK}
              />
            </SvView>
          </SvView>
        </Fragment>
      ))}
    </SvCard>
  );
};

type WalletCurrencyItemProps = CurrencyItemInfoProps & {
  /** The currencies whose rows are expanded. The list unmounts rows that are scrolled away. */
  openIds: Set<number>;
};

export const WalletCurrencyItem = ({ currencyFundDetails, openIds }: WalletCurrencyItemProps) => {
  const { currencyId, getCurrency, totalRialEq } = currencyFundDetails;
  // If currency 5 was expanded before its row was unmounted, has(5) is true here, so the new row
  // opens at once and has its content from the first render.
  const isOpenAtStart = openIds.has(currencyId);
  // New prices re-render every visible row, so rows that were never expanded have no content.
  const [hasContent, setHasContent] = useState(isOpenAtStart);

  // Changes the shared set in place, which by itself renders nothing. The row is drawn again
  // because of the state set below.
  const remember = (opens: boolean) => {
    if (opens) openIds.add(currencyId);
    else openIds.delete(currencyId);
    // Set on closing too, so the content stays mounted after the first press and is not built
    // again at the next opening. Later presses set the same value.
    setHasContent(true);
  };

  return (
    <SvAccordion
      iconProps={{ iconColor: 'disabled' }}
      openDefault={isOpenAtStart}
      onPress={remember}
      pressableStyle={GlobalStyles.gp2}
      wrapperStyle={GlobalStyles.w100}
      style={[GlobalStyles.px4, GlobalStyles.py3]}
      headerSlot={
        <SvView style={[GlobalStyles.flexRowBetween, GlobalStyles.flex1]}>
          <CoinIcon showName currency={getCurrency} contentStyle={GlobalStyles.flexColReverse} />
          <SvView style={GlobalStyles.alignItemsEnd}>
            <PrivateText ltr variant="body2-regular">
              {currencyFundDetails.totalStr()}
            </PrivateText>
            <QuoteFundPrivateText value={totalRialEq} {...VALUE_LOOK} />
          </SvView>
        </SvView>
      }
    >
      {hasContent ? <CurrencyItemInfo currencyFundDetails={currencyFundDetails} /> : null}
    </SvAccordion>
  );
};
