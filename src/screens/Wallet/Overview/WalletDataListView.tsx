/*
 * Shows the wallet's funds as a list of accounts or of currencies, with a bar of tabs and a
 * refresh button above it. The selected tab lives in WalletDataListView, while the lists and the
 * bar read the funds and their state from the wallet context. A failed load replaces the list only
 * when there are no funds to show.
 */
import { Fragment, useMemo, useState } from 'react';
import { RefreshIconButton } from '#/components';
import { PaginatedListFailed } from '#/components/PaginatedList/slots';
import { WalletFunctions } from '#/data/money/walletFigures';
import { useInvalidateFunds } from '#/data/requests/invalidate';
import { useText } from '#/data/ui/useText';
import { SvDivider, SvTextButton, SvView } from '#/kit';
import { EmptyList } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';
import { WalletAccountItem } from './WalletAccountItem';
import { useWalletContext } from './WalletContext';
import { WalletCurrencyItem } from './WalletCurrencyItem';

type ListTab = 'accounts' | 'currencies';

const LIST_TABS: ListTab[] = ['accounts', 'currencies'];

type WalletActionBarViewProps = { tab: ListTab; setTab: (tab: ListTab) => void };

/**
 * Holds no state of its own: the tab comes from the parent and loading from the context. The tab
 * changes in the next animation frame, after the press handler has returned.
 */
const WalletActionBarView = ({ tab, setTab }: WalletActionBarViewProps) => {
  const text = useText({ namespace: 'wallet' });
  const { fundsIsLoading, refreshWallet } = useWalletContext();
  return (
    <SvView style={[GlobalStyles.flexRowBetween, GlobalStyles.px4, GlobalStyles.py3]}>
      <SvView role="tablist" style={[GlobalStyles.flexRowStart, GlobalStyles.gp6]}>
        {LIST_TABS.map((name) => (
          <SvTextButton
            key={name}
            role="tab"
            aria-selected={name === tab}
            label={text(`overview.${name}`)}
            variant={name === tab ? 'textMain' : 'secondary'}
            textProps={{ variant: 'subtitle2-medium' }}
            onPress={() => requestAnimationFrame(() => setTab(name))}
          />
        ))}
      </SvView>
      <RefreshIconButton loading={fundsIsLoading} onRefresh={refreshWallet} />
    </SvView>
  );
};

/**
 * The account type serves as the key, which relies on the context holding one entry per type.
 * Dividers go before each row except the first, so none is left at the end.
 */
const DataListAccounts = () => {
  const { funds } = useWalletContext();
  return (
    <SvView>
      {funds.map((detail, index) => (
        <Fragment key={detail.accountType}>
          {index > 0 ? <SvDivider style={GlobalStyles.mx4} /> : null}
          <WalletAccountItem userFundDetail={detail} />
        </Fragment>
      ))}
    </SvView>
  );
};

/**
 * Regroups the account totals by currency, and does so again only when the context has new funds.
 */
const DataListCurrencies = () => {
  const { funds, fundsIsLoading } = useWalletContext();
  const currencies = useMemo(() => WalletFunctions.calcGroupByCurrencyId(funds), [funds]);
  // An empty result during loading draws nothing, because the empty message would wrongly say that
  // the user owns nothing. The message appears once loading has ended.
  if (currencies.length === 0) return fundsIsLoading ? null : <EmptyList />;
  return (
    <SvView>
      {currencies.map((details, index) => (
        <Fragment key={details.currencyId}>
          {index > 0 ? <SvDivider /> : null}
          <WalletCurrencyItem currencyFundDetails={details} />
        </Fragment>
      ))}
    </SvView>
  );
};

export const WalletDataListView = () => {
  const { funds, fundsIsError } = useWalletContext();
  const { invalidateKey } = useInvalidateFunds();
  const [tab, setTab] = useState<ListTab>('accounts');
  // The element stays the same until the tab changes, so a render of this view alone does not
  // render the list again. The list still follows new funds, because it reads the context itself.
  const list = useMemo(
    () => (tab === 'accounts' ? <DataListAccounts /> : <DataListCurrencies />),
    [tab],
  );
  return (
    <SvView>
      <WalletActionBarView tab={tab} setTab={setTab} />
      {fundsIsError && funds.length === 0 ? <PaginatedListFailed onRetry={invalidateKey} /> : list}
    </SvView>
  );
};
