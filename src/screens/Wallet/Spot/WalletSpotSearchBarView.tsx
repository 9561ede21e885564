/*
 * Draws the row with the search input, the refresh button and the switch that hides small funds.
 * The search text and the switch live in the wallet context, so a change here makes the list
 * compute its rows again. The spinning of the refresh button is local state and isn't tied to the
 * request.
 */
import { useEffect, useRef, useState } from 'react';
import { InfoBottomSheet, RefreshIconButton } from '#/components';
import { useInvalidateFunds } from '#/data/requests/invalidate';
import { useText } from '#/data/ui/useText';
import { SvCard, SvCheckbox, SvText, SvView } from '#/kit';
import { DictionarySelectors } from '#/models/dictionarySelectors';
import { UserConfig } from '#/models/userConfig';
import { useAppSelector } from '#/state/hooks';
import { GlobalStyles } from '#/theme/globalStyles';
import { SearchBarInput } from './SearchBarInput';
import { useWalletSpotContext } from './WalletSpotContext';

/**
 * How long the button spins after a press, in milliseconds, however long the request itself takes.
 */
const SPIN_MS = 500;

const SearchBarRefreshWallet = () => {
  const { invalidateKey } = useInvalidateFunds('MAIN');
  const [isSpinning, setIsSpinning] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // The cleanup reads the ref when the component unmounts, so it cancels the timer that was set
  // last. Without a press there is no timer, and `clearTimeout(undefined)` does nothing.
  useEffect(() => () => clearTimeout(timer.current), []);

  // Marks the cached funds of the `MAIN` account as outdated, and leaves the balances on screen
  // until new ones arrive.
  const refresh = () => {
    setIsSpinning(true);
    invalidateKey();
    timer.current = setTimeout(() => setIsSpinning(false), SPIN_MS);
  };
  return (
    <SvView>
      <RefreshIconButton loading={isSpinning} onRefresh={refresh} />
    </SvView>
  );
};

export const WalletSpotSearchBarView = ({ onScrollToIndex }: { onScrollToIndex: () => void }) => {
  const text = useText({ namespace: 'wallet' });
  const { search, hideSmallFunds, onSearchChange, onToggleHideSmallFunds } = useWalletSpotContext();
  const userConfig = useAppSelector(DictionarySelectors.userConfig);
  // The limit is only put into the text of the tooltip here. The filter itself runs in
  // `sortWallet`, so changing this string doesn't change which funds are hidden.
  const smallFundsLimit = new UserConfig(userConfig).smallFundsLimitStr();
  return (
    <SvCard style={GlobalStyles.gp3}>
      <SvView style={[GlobalStyles.flexRowBetween, GlobalStyles.gp2]}>
        <SvText variant="body2-regular" color="textTitle">
          {text('yourAssetsTitle')}
        </SvText>
        <SvView style={[GlobalStyles.flexRowEnd, GlobalStyles.flex1, GlobalStyles.gp2]}>
          <SearchBarInput
            value={search}
            onChange={onSearchChange}
            onScrollToIndex={onScrollToIndex}
          />
          <SearchBarRefreshWallet />
        </SvView>
      </SvView>
      <SvView style={[GlobalStyles.flexRowBetween, GlobalStyles.gp2]}>
        <SvCheckbox
          label={text('hideAssets')}
          value={hideSmallFunds}
          onChange={onToggleHideSmallFunds}
        />
        <InfoBottomSheet
          edge="end"
          withNoticeButton
          title={text('smallAssets')}
          description={text('hideAssetsTooltip', { smallFundsLimit })}
        />
      </SvView>
    </SvCard>
  );
};
