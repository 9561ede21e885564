/*
 * Draws what stands above the list of positions: the app bar and chart of the pair, the order side
 * switch with the form, and the tabs and checkbox for the positions. The exported header takes no
 * props; it reads the pair, the side, the count and the callbacks from useIsolatedMarginContext
 * and hands them down. The form, the tabs and the checkbox are memoised, so a change in the
 * context re-renders the header but passes them by while their compared props stay the same.
 */
import { useNavigation } from '@react-navigation/native';
import { memo, useMemo } from 'react';
import { ChangeOrderSide, LoginChecker, RefreshIconButton } from '#/components';
import { EMPTY_STRING } from '#/constants/identifiers';
import { useInvalidateIsolatedMarginPositions } from '#/data/requests/invalidate';
import { useText } from '#/data/ui/useText';
import { SvCheckbox, SvTabController, SvView } from '#/kit';
import type { Pair } from '#/models/pair';
import { TradeLayoutAppbar } from '#/screens/Trade/TradeLayout/TradeLayoutAppbar';
import { TradeLayoutChartView } from '#/screens/Trade/TradeLayout/TradeLayoutChartView';
import type { OrderSide } from '#/services/isolatedMargin/types';
import { GlobalStyles } from '#/theme/globalStyles';
import { IsolatedMarginFormProvider } from '../Form/IsolatedMarginFormProvider';
import { IsolatedMarginMainForm } from '../Form/IsolatedMarginMainForm';
import { useIsolatedMarginContext, usePositionsTab } from './IsolatedMarginContext';

type IsolatedMarginFormContainerProps = {
  orderSide: OrderSide;
  pair: Pair;
  /**
   * Not compared by the memo below: the form keeps the callback from the last render in which the
   * side or the pair changed. A callback that depends on other state has to read it through
   * something stable, such as a ref.
   */
  onSuccessSubmit: () => void;
};

/** Memoised: the regular refetches of the positions below must not re-render the form. */
const IsolatedMarginFormContainer = memo(
  (props: IsolatedMarginFormContainerProps) => (
    <IsolatedMarginFormProvider {...props}>
      <IsolatedMarginMainForm />
    </IsolatedMarginFormProvider>
  ),
  (before, after) => before.orderSide === after.orderSide && before.pair === after.pair,
);

type IsolatedMarginPositionTabsProps = { count: string; loading: boolean };

/**
 * The default memo comparison is enough, as both props are primitives. A refetch that leaves the
 * count at "3" re-renders the tabs through `loading` alone, which drives the refresh button.
 */
const IsolatedMarginPositionTabs = memo(({ count, loading }: IsolatedMarginPositionTabsProps) => {
  const text = useText();
  const navigation = useNavigation();
  const selected = usePositionsTab();
  const { invalidateKey: refreshPositions } = useInvalidateIsolatedMarginPositions();
  const items = useMemo(
    () => [
      { value: 'openPositions', title: text('openPositionsCount', { count }) },
      { value: 'closedPositions', title: text('closedPositions') },
    ],
    [text, count],
  );
  // Choosing a tab writes it to the params of the current route, not to local state. The item
  // values must therefore be the same strings that usePositionsTab returns as the selection.
  return (
    <SvTabController
      isV2
      textVariant="caption-medium"
      items={items}
      selected={selected}
      action={
        <SvView style={GlobalStyles.px4}>
          <RefreshIconButton loading={loading} onRefresh={refreshPositions} />
        </SvView>
      }
      onChange={(tab) => navigation.setParams({ tab } as object)}
    />
  );
});

type HideOthersProps = { hideOthers: boolean; onChange: () => void };

/**
 * `onChange` is left out of the comparison. A toggle that closes over `hideOthers` still works,
 * because a change of that value re-renders the checkbox with the new callback; one that closes
 * over anything else could be outdated.
 */
const HideOthers = memo(
  ({ hideOthers, onChange }: HideOthersProps) => {
    const text = useText({ namespace: 'trade' });
    return (
      <SvCheckbox
        label={text('hideOtherMarkets')}
        fontSize="caption"
        color="textSecondary"
        value={hideOthers}
        onChange={onChange}
      />
    );
  },
  (before, after) => before.hideOthers === after.hideOthers,
);

export const IsolatedMarginListHeader = () => {
  const {
    pair,
    orderSide,
    hideOthers,
    positionsData,
    openPositionsCount,
    onSubmit,
    onChangeOrderSide,
    toggleHideOthers,
  } = useIsolatedMarginContext();
  // The count is compared with `undefined` and not tested for truth, so that zero positions give
  // "0" and not the blank of an unknown count. The form stands outside LoginChecker, the tabs and
  // the checkbox inside it.
  return (
    <SvView>
      <TradeLayoutAppbar pairId={pair.pairId} currencyId={pair.baseCurrency.currencyId} />
      <TradeLayoutChartView side="up" />
      <SvView style={[GlobalStyles.px4, GlobalStyles.pb4, GlobalStyles.gp4]}>
        <ChangeOrderSide
          size="sm"
          mode="leverage"
          disableGap={false}
          value={orderSide}
          onChange={onChangeOrderSide}
        />
        <IsolatedMarginFormContainer orderSide={orderSide} pair={pair} onSuccessSubmit={onSubmit} />
      </SvView>
      <LoginChecker>
        <IsolatedMarginPositionTabs
          count={openPositionsCount === undefined ? EMPTY_STRING : String(openPositionsCount)}
          loading={positionsData.isRefetching}
        />
        <SvView style={[GlobalStyles.px4, GlobalStyles.pt3]}>
          <HideOthers hideOthers={hideOthers} onChange={toggleHideOthers} />
        </SvView>
      </LoginChecker>
    </SvView>
  );
};
