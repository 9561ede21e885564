import { registerRootComponent } from 'expo';
import { lazy, Suspense } from 'react';
import { Text } from 'react-native';

const BareBook = lazy(() => import('./BareBook'));

/** The query names the order book to display, such as "?book=localhost:8300/orderbook:11". */
const [, host, channel] = /^\?book=([^/]+)\/(.+)$/.exec(location.search) ?? [];

/** The pages that the app is compared with: an empty page and a plain order book. */
const BarePage = () =>
  host && channel ? (
    <Suspense>
      <BareBook host={host} channel={channel} />
    </Suspense>
  ) : (
    <Text testID="ready">Sorvena</Text>
  );

registerRootComponent(BarePage);
