import { registerRootComponent } from 'expo';
import { lazy, Suspense } from 'react';
import { Text } from 'react-native';

const BareBook = lazy(() => import('./BareBook'));

/** The address of an exchange and a channel of it, such as "?book=localhost:8300/orderbook:11". */
const [, host, channel] = /^\?book=([^/]+)\/(.+)$/.exec(location.search) ?? [];

/** What the app is measured against: an empty page, and a plain order book. */
const BarePage = () =>
  host && channel ? (
    <Suspense>
      <BareBook host={host} channel={channel} />
    </Suspense>
  ) : (
    <Text testID="ready">Sorvena</Text>
  );

registerRootComponent(BarePage);
