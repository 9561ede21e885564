/*
 * Draws what stands above the list of bot accounts: the total of all bots, a warning, a button to
 * create a bot, and the tabs that choose the type. Figures and flags come from the wallet's
 * context, and a tab press writes the selected type back to it. That one value then decides which
 * rows the list shows.
 */
import { RefreshIconButton, WalletOverview } from '#/components';
import { MarginFunctions } from '#/data/money/marginFigures';
import { useAppNavigation } from '#/data/ui/navigation';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvCard, SvHint, SvTabController, SvText, SvView } from '#/kit';
import { RichText } from '#/locales/RichText';
import { GlobalStyles } from '#/theme/globalStyles';
import type { WalletBotType } from './userFundBot';
import { useWalletBotContext } from './WalletBotContext';

/**
 * Sums the balances of every bot type, so the figure can be larger than the rows of the selected
 * tab add up to.
 */
const HeaderWalletOverview = () => {
  const text = useText({ namespace: 'wallet' });
  const { funds, fundsIsError, fundsIsLoading } = useWalletBotContext();
  return (
    <WalletOverview
      title={text('botAssets')}
      value={MarginFunctions.calcTotalBalances(funds)}
      error={fundsIsError}
      loading={fundsIsLoading}
      variant="outlined"
    />
  );
};

/**
 * Holds no state or props of a render, so one element can serve them all.
 */
const BOLD = <SvText variant="body2-bold" />;

const HeaderInfo = () => (
  <SvHint
    variant="warning"
    title={useText({ namespace: 'wallet' })('bot.alert.title')}
    textProps={{ variant: 'body2-regular' }}
  >
    <RichText ns="wallet" i18nKey="bot.alert.text" components={[BOLD]} />
  </SvHint>
);

/**
 * Opens the bots screen on spot-grid, whichever tab is selected here.
 */
const HeaderButtons = () => {
  const text = useText({ namespace: 'wallet' });
  const { navigate } = useAppNavigation();
  return (
    <SvButton2 endIcon="add_circle" onPress={() => navigate('BOTS', { tab: 'spot-grid' })}>
      {text('bot.create')}
    </SvButton2>
  );
};

/**
 * The order of the tabs. Each kind also needs a translation under bot.types, as its title is
 * looked up by the kind itself.
 */
const KINDS: WalletBotType[] = ['spot-grid', 'martingale', 'rebalance'];

/**
 * The button refreshes accounts and bots together, but its loading state follows the accounts
 * alone.
 */
const WalletBot = () => {
  const text = useText({ namespace: 'wallet' });
  const { bot, setBot, fundsIsLoading, refreshWallet } = useWalletBotContext();
  return (
    <SvView style={GlobalStyles.pb4}>
      <SvView style={[GlobalStyles.flexRowBetween, GlobalStyles.px4, GlobalStyles.py3]}>
        <SvText role="heading" variant="subtitle1-medium">
          {text('bot.fundsTitle')}
        </SvText>
        <RefreshIconButton loading={fundsIsLoading} onRefresh={refreshWallet} />
      </SvView>
      <SvTabController<WalletBotType>
        isV2
        items={KINDS.map((kind) => ({ value: kind, title: text(`bot.types.${kind}`) }))}
        selected={bot}
        onChange={(kind) => setBot(kind as WalletBotType)}
      />
    </SvView>
  );
};

export const WalletBotHeader = () => (
  <>
    <SvCard style={GlobalStyles.gp4}>
      <HeaderWalletOverview />
      <HeaderInfo />
      <HeaderButtons />
    </SvCard>
    <WalletBot />
  </>
);
