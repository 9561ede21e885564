/*
 * Lays out a bot's page: a header card with the status, market, dates and figures, and below it a
 * card with the children that is as tall as the scroll view. The scroll handler writes the offset
 * to a shared value, and the header's fade and shift are derived from it without a React render
 * for each scroll event. React state holds only what the layout needs: the two measured heights
 * and whether the header still takes presses. While the bot is loading, a placeholder replaces the
 * header and nothing is animated.
 */
import { type ComponentProps, type ReactNode, useState } from 'react';
import Animated, {
  useAnimatedReaction,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { BotExecTime, CoinAvatar, KeyValue } from '#/components';
import type { BotType } from '#/constants/sharedSettings';
import { useText } from '#/data/ui/useText';
import { SvCard, SvView } from '#/kit';
import { FooterLayout } from '#/layouts';
import type { Pair } from '#/models/pair';
import { GlobalStyles } from '#/theme/globalStyles';
import { BotDetailsLoader } from './BotDetailsLoader';
import { BotDetailsStatus } from './BotDetailsStatus';

const SPACE_UNDER_HEADER = 16;
/**
 * The label is narrowed to a plain string, because the header adds a colon to it and also uses it
 * as the React key. Labels must therefore be unique within one list.
 */
type HeaderItem = ComponentProps<typeof KeyValue> & { label: string };

type BotDetailsContainerProps = {
  botType: BotType;
  botId?: number | string;
  /** Whether the bot is running or starting. */
  active: boolean;
  status?: string;
  market?: Pair;
  /** Start of the running time. Like its end (`baseDate`), it defaults to the current time. */
  startDate?: Date;
  baseDate?: Date | null;
  /**
   * Shown while the bot is active. Otherwise `endedAt` takes its place in the same row.
   */
  createdAt?: string;
  endedAt?: string;
  headerItems: HeaderItem[];
  action?: ReactNode;
  loading: boolean;
  children: ReactNode;
};

/**
 * Receives the container's props unchanged. The rows that every bot has come first and the items
 * of the caller last. An item is spread after the default `infoType`, so it can replace "modal"
 * with its own value.
 */
const BotDetailsHeader = ({
  botType,
  botId = '',
  active,
  status = '',
  market,
  startDate,
  baseDate,
  createdAt,
  endedAt,
  headerItems,
}: BotDetailsContainerProps) => {
  const text = useText({ namespace: 'bot' });
  return (
    <SvCard topRounded style={GlobalStyles.gp3}>
      <BotDetailsStatus id={botId} active={active} statusText={status} type={botType} />
      {market ? (
        <KeyValue
          label={`${text('history.table.market')}:`}
          valueComponent={<CoinAvatar pair={market} variant="primary" size="md" disableLeverage />}
        />
      ) : null}
      <KeyValue
        label={`${text(active ? 'details.createdAt' : 'details.stoppedTime')}:`}
        value={active ? createdAt : endedAt}
        valueProps={{ variant: 'body2-semiBold', ltr: true }}
      />
      <KeyValue
        label={`${text('details.executedTime')}:`}
        valueComponent={
          <BotExecTime
            startDate={startDate ?? new Date()}
            baseDate={baseDate}
            dividerChar={text('executedTime.divider')}
            variant="body2-semiBold"
          />
        }
      />
      {headerItems.map(({ label, ...item }) => (
        <KeyValue key={label} infoType="modal" {...item} label={`${label}:`} />
      ))}
    </SvCard>
  );
};

/**
 * The layout of a bot's page. The header with the main figures fades out while the user scrolls.
 */
export const BotDetailsContainer = (props: BotDetailsContainerProps) => {
  const { action, loading, market, headerItems, children } = props;
  /** The height of the children: they fill the page after the header is scrolled away. */
  const [pageHeight, setPageHeight] = useState(0);
  // Measured instead of fixed, because the number of rows varies. It sets the space above the
  // children as well as the distance over which the header fades.
  const [headerHeight, setHeaderHeight] = useState(0);
  const [isFaded, setIsFaded] = useState(false);
  const offset = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler((event) => {
    offset.value = event.contentOffset.y;
  });
  const makeWay = useAnimatedStyle(() => {
    // The part of the header that is scrolled away. With a height of 200 and an offset of 50 it is
    // 0.25, which gives an opacity of 0.75, a shift of 25 and a scale of 0.95. Before the first
    // layout the height is 0, and the check prevents a division by zero.
    const share = headerHeight ? offset.value / headerHeight : 0;
    return {
      opacity: 1 - share,
      // The header scrolls with the page. Moving it back by half of the distance halves its speed.
      transform: [{ translateY: offset.value / 2 }, { scale: 1 - 0.2 * share }],
    };
  });
  useAnimatedReaction(
    () => offset.value > headerHeight / 2,
    (faded, wasFaded) => {
      // Runs for every change of the offset, but goes back to the React thread only when the half
      // mark is crossed. With a height of 200, that is between 100 and 101.
      if (faded !== wasFaded) scheduleOnRN(setIsFaded, faded);
    },
  );

  // The two layouts have different root elements, so the children are mounted anew when loading
  // ends and lose their local state.
  if (loading) {
    return (
      <SvView style={[GlobalStyles.flex1, GlobalStyles.gp4]}>
        <BotDetailsLoader hasMarket={market !== undefined} itemsCount={headerItems.length} />
        <SvCard disablePadding style={GlobalStyles.flex1}>
          {children}
        </SvCard>
      </SvView>
    );
  }
  // The header is positioned absolutely and takes no space itself, so the top margin of the card
  // reserves it. Card and margin together exceed the scroll view by the header height plus 16, so
  // scrolling ends just when the card fills the page. The header comes after the card in order to
  // be drawn above it.
  return (
    <>
      <Animated.ScrollView
        nestedScrollEnabled
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={onScroll}
        onLayout={({ nativeEvent }) => setPageHeight(nativeEvent.layout.height)}
        style={GlobalStyles.flex1}
      >
        <SvCard
          disablePadding
          style={{
            height: pageHeight,
            marginTop: headerHeight + SPACE_UNDER_HEADER,
          }}
        >
          {children}
        </SvCard>
        <Animated.View
          // The faded header must not take presses that are meant for the content below.
          pointerEvents={isFaded ? 'none' : 'auto'}
          onLayout={({ nativeEvent }) => setHeaderHeight(nativeEvent.layout.height)}
          style={[{ position: 'absolute', top: 0, start: 0, end: 0 }, makeWay]}
        >
          <BotDetailsHeader {...props} />
        </Animated.View>
      </Animated.ScrollView>
      {action ? (
        <FooterLayout staticHeight={false} withAbsolutePosition={false} style={GlobalStyles.pb4}>
          {action}
        </FooterLayout>
      ) : null}
    </>
  );
};
