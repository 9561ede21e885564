/*
 * Shows the trade page for the main account and gives the back button a way to the market page.
 * The parameters object identifies a visit: on blur the screen remembers the object it was left
 * with, and a back press compares that with the current one.
 */
import type { MaterialTopTabScreenProps } from '@react-navigation/material-top-tabs';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { AccountType } from '#/constants/enums';
import { TETHER_RIAL_PAIR_ID } from '#/constants/identifiers';
import type { TradeTabParamList } from '#/constants/routes';
import { useAppNavigation } from '#/data/ui/navigation';
import { useLatest } from '#/data/ui/timing';
import { TabScreenLayout } from '#/layouts';
import { onBackPress } from '#/platform/backButton';
import { TradeLayout } from './TradeLayout/TradeLayout';

type TradeSpotScreenProps = MaterialTopTabScreenProps<TradeTabParamList, 'TRADE_SPOT'>;

/**
 * The back button returns to the market page if the user came from there and has not left this
 * screen since.
 */
const useWayBack = ({ navigation, route }: TradeSpotScreenProps) => {
  const { navigate } = useAppNavigation();
  const params = useLatest(route.params);
  const leftWith = useRef<typeof route.params>(undefined);

  useFocusEffect(
    useCallback(
      () =>
        onBackPress(() => {
          // Read at the time of the press, so parameters that arrived while the screen was focused
          // count too.
          const { current } = params;
          // Compared by reference: a new navigation from the market page brings a new object, so
          // the way back works again even if the contents are equal.
          if (!current?.backToMarketScreen || current === leftWith.current) return false;
          navigate('MARKET', { pairId: current.pairId ?? TETHER_RIAL_PAIR_ID });
          return true;
        }),
      [navigate, params],
    ),
  );
  useEffect(
    () =>
      navigation.addListener('blur', () => {
        leftWith.current = params.current;
      }),
    [navigation, params],
  );
};

export const TradeSpotScreen = (props: TradeSpotScreenProps) => {
  useWayBack(props);
  return (
    <TabScreenLayout>
      <TradeLayout
        {...props.route.params}
        arrival={props.route.params}
        accountType={AccountType.MAIN}
      />
    </TabScreenLayout>
  );
};
