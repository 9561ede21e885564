/*
 * Fills the place of an empty order list with the available balance of the pair's quote currency
 * and buttons for adding funds. The balance belongs to the account type chosen in the trade
 * layout. The deposit button is there for everybody, the transfer button only for sub-account
 * users. The component redraws for another pair, or when one of its own hooks reports a change.
 */
import { hashKey } from '@tanstack/react-query';
import { memo } from 'react';
import { TransferModal } from '#/components';
import { GET_FUND_QUERY_KEY } from '#/constants/keys';
import { useFund } from '#/data/money/funds';
import { useRefetchOutdated } from '#/data/requests/useRefetchOutdated';
import { useAppNavigation } from '#/data/ui/navigation';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvText, SvView } from '#/kit';
import type { Pair } from '#/models/pair';
import { AccountSelectors } from '#/state/account';
import { useAppSelector } from '#/state/hooks';
import { GlobalStyles } from '#/theme/globalStyles';
import { useTradeLayoutContext } from '../TradeLayout/TradeLayoutContext';

/** A non-breaking space keeps the height of the line, so that the buttons below don't move. */
const KEPT_LINE = '\u00a0';

/**
 * Opens the rial deposit whichever quote currency the pair has. Being a constant, it isn't rebuilt
 * on each render.
 */
const RIAL_DEPOSIT = { screen: 'RIAL_DEPOSIT', tab: 'RIAL_DEPOSIT' } as const;

/**
 * The comparison at the end looks at `pairId` alone, so a new object for the same pair causes no
 * render. Anything shown here that changes within a pair, such as a price, would therefore go
 * stale unless it comes from a hook.
 */
export const EmptyOrders = memo(
  ({ pair }: { pair: Pair }) => {
    const text = useText();
    const { navigate } = useAppNavigation();
    const { accountType } = useTradeLayoutContext();
    const { currencyId } = pair.quoteCurrency;
    const { data: fund, refetch } = useFund(currencyId, accountType);
    // The hashed key has to name the same currency and account type as the `useFund` call above;
    // otherwise the age of another balance would decide about this refetch.
    useRefetchOutdated(hashKey([GET_FUND_QUERY_KEY, currencyId, accountType]), refetch);
    const isSubAccountUser = useAppSelector(AccountSelectors.isSubAccountUserSelector);
    // Until the balance is there, the text line holds a non-breaking space instead of
    // disappearing.
    return (
      <SvView style={[GlobalStyles.flexColCenter, GlobalStyles.gp4, GlobalStyles.py6]}>
        <SvText variant="body2-regular" color="textSecondary">
          {fund
            ? `${text('availableBalance')}: ${fund.availableStr()} ${pair.quoteCurrencyName()}`
            : KEPT_LINE}
        </SvText>
        <SvView style={[GlobalStyles.flexRow, GlobalStyles.gp3]}>
          <SvButton2
            variant="outlined"
            size="sm"
            color="secondary"
            icon="download"
            withPaddingX
            onPress={() => navigate('DEPOSIT', RIAL_DEPOSIT)}
          >
            {text('deposit')}
          </SvButton2>
          {isSubAccountUser ? (
            <TransferModal
              variant="button"
              buttonProps={{
                variant: 'outlined',
                size: 'sm',
                color: 'secondary',
                icon: 'swap_horiz_Fill',
                withPaddingX: true,
              }}
            />
          ) : null}
        </SvView>
      </SvView>
    );
  },
  (before, after) => before.pair.pairId === after.pair.pairId,
);
