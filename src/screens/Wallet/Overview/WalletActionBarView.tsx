/*
 * Draws the tabs that switch between accounts and currencies, next to a refresh button. The parent
 * owns the selected tab, while the loading state and the refresh function come from the wallet
 * context.
 */
import { RefreshIconButton } from '#/components';
import { useText } from '#/data/ui/useText';
import { SvTextButton, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { useWalletContext } from './WalletContext';

export type ListTab = 'accounts' | 'currencies';

const LIST_TABS: ListTab[] = ['accounts', 'currencies'];

type WalletActionBarViewProps = { tab: ListTab; setTab: (tab: ListTab) => void };

/**
 * A press calls setTab in the next animation frame, so the handler returns before the possibly
 * long list is rendered. The names in LIST_TABS double as translation keys under overview.
 */
export const WalletActionBarView = ({ tab, setTab }: WalletActionBarViewProps) => {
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
