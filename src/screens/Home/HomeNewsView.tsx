/*
 * Runs news headlines through a vertical carousel beside a button that opens the blog. The
 * carousel moves on every four seconds while the screen is focused, and pressing a headline opens
 * its own link. Focus is also handed to the loading hook.
 */
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Carousel } from '#/components';
import { BLOG_URL } from '#/constants/env';
import { useNews } from '#/data/person/announcements';
import { useText } from '#/data/ui/useText';
import { SvCard, SvIconButton, SvPressable, SvText, SvView } from '#/kit';
import { useWindowSize } from '#/platform/windowSize';
import type { NewsRecord } from '#/services/core/types';
import { BASE_SPACE, GlobalStyles } from '#/theme/globalStyles';
import { DeviceFunction } from '#/utils/deviceFunction';
import { openServerLink } from '#/utils/serverLink';

/**
 * Height of one slide. A headline is cut to a single line and centred in it, so a long title can't
 * push the row taller.
 */
const HEIGHT = 56;
/** The width of the margins, paddings and the button beside the headlines. */
const BESIDE_TICKER = 4 * (BASE_SPACE * 4) + 12;

const Headline = ({ title, link }: NewsRecord) => (
  <SvPressable
    role="link"
    onPress={() => void openServerLink(link)}
    style={[GlobalStyles.flex1, GlobalStyles.justifyContentCenter]}
  >
    <SvText variant="subtitle2-regular" color="textSecondary" numberOfLines={1}>
      {title}
    </SvText>
  </SvPressable>
);

export const HomeNewsView = ({ style }: { style?: StyleProp<ViewStyle> }) => {
  const text = useText({ namespace: 'home' });
  const isFocused = useIsFocused();
  // Until the news arrive the carousel gets an empty array in place of undefined, and the card
  // with its blog button is already on screen.
  const { data: news = [] } = useNews(isFocused);
  const { width: windowWidth } = useWindowSize();
  // Fixed at the first render, as the state has no setter. If BASE_SPACE were 4, BESIDE_TICKER
  // would be 4 * 16 + 12 = 76, leaving 284 of a window of 360 for the headlines.
  const [width] = useState(windowWidth - BESIDE_TICKER);
  return (
    <SvCard disablePadding topRounded bottomRounded roundSize="lg" style={style}>
      <SvView style={[GlobalStyles.flexRowBetween, GlobalStyles.px4]}>
        <Carousel
          vertical
          data={news}
          renderItem={(post) => <Headline {...post} />}
          width={width}
          height={HEIGHT}
          autoPlay={isFocused}
          autoPlayInterval={4000}
          scrollAnimationDuration={1000}
          enabled={false}
        />
        <SvIconButton
          icon="list"
          aria-label={text('allNews')}
          size={20}
          hitSlop={10}
          onPress={() => void DeviceFunction.openLink(BLOG_URL)}
        />
      </SvView>
    </SvCard>
  );
};
