/*
 * Shows an order book with as little work as possible: it subscribes to one channel, keeps the
 * latest publication as state and draws both sides from it as plain rows.
 */
import { Centrifuge } from 'centrifuge';
import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';

type Level = (string | number)[];
type Book = { buys: Level[]; sells: Level[] };

const SHOWN_ROWS = 30;
const { format } = new Intl.NumberFormat('en', { maximumFractionDigits: 8 });

const Row = ({ level, color }: { level: Level; color: string }) => (
  <View style={{ height: 22, flexDirection: 'row', justifyContent: 'space-between' }}>
    <View
      style={{
        position: 'absolute',
        height: 22,
        width: `${Number(level[5])}%`,
        backgroundColor: color,
      }}
    />
    <Text>{format(Number(level[0]))}</Text>
    <Text>{format(Number(level[1]))}</Text>
  </View>
);

/**
 * Rows are keyed by their first value, so React keeps a row's elements when its neighbours change.
 * That value must be unique within a side.
 */
const Side = ({ levels, color }: { levels: Level[]; color: string }) => (
  <View style={{ flex: 1 }}>
    {levels.slice(0, SHOWN_ROWS).map((level) => (
      <Row key={level[0]} level={level} color={color} />
    ))}
  </View>
);

export default function BareBook({ host, channel }: { host: string; channel: string }) {
  const [book, setBook] = useState<Book>({ buys: [], sells: [] });

  useEffect(() => {
    const client = new Centrifuge(`ws://${host}/websocket`);
    const subscription = client.newSubscription(channel, {
      since: { offset: 0, epoch: '' },
    });
    // Each publication replaces the whole book; nothing is merged.
    subscription.on('publication', ({ data }) => setBook(data));
    subscription.subscribe();
    client.connect();
    return () => client.disconnect();
  }, [host, channel]);

  // The copy matters, since `reverse` would change the state in place. Reversing precedes the cut:
  // of 50 sells, the 50th down to the 21st appear.
  return (
    <View style={{ flexDirection: 'row' }}>
      <Side levels={book.buys} color="#d5f5e3" />
      <Side levels={[...book.sells].reverse()} color="#fadbd8" />
    </View>
  );
}
