/*
 * Shows announcement banners as a self-playing carousel in a card of fixed height. The outer view
 * loads the list and shows a shimmer until it arrives, and the slides mount only for a list with
 * at least one banner. Losing focus stops the autoplay and is also passed on to the loading hook.
 */
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { Carousel, CarouselPagination } from '#/components';
import { useBanners } from '#/data/person/announcements';
import { SvCard, SvImage, SvPressable, SvShimmer } from '#/kit';
import { useWindowSize } from '#/platform/windowSize';
import type { BannerRecord } from '#/services/core/types';
import { BASE_SPACE, GlobalStyles } from '#/theme/globalStyles';
import { openServerLink } from '#/utils/serverLink';

const MARGIN = BASE_SPACE * 2;
const HEIGHT = 150;

const Banner = ({ image, url, description }: BannerRecord) => (
  <SvPressable
    role="link"
    aria-label={description}
    onPress={() => void openServerLink(url)}
    style={GlobalStyles.flex1}
  >
    <SvImage fastImage networkSrc={image} resizeMode="cover" width="100%" height="100%" />
  </SvPressable>
);

const BannerSlides = ({ banners, width }: { banners: BannerRecord[]; width: number }) => {
  const isFocused = useIsFocused();
  // Autoplay runs in reverse, so the start is the last banner: with 3 banners it begins at index 2
  // and moves on to 1. This value must equal `defaultIndex`, or the dots would at first mark
  // another slide than the one shown. An empty list would give -1, which the caller's length check
  // prevents.
  const progress = useSharedValue(banners.length - 1);
  return (
    <>
      <Carousel
        data={banners}
        renderItem={(banner) => <Banner {...banner} />}
        width={width}
        height={HEIGHT}
        autoPlay={isFocused}
        autoPlayReverse
        autoPlayInterval={5000}
        scrollAnimationDuration={1000}
        defaultIndex={banners.length - 1}
        progress={progress}
      />
      <CarouselPagination
        absolute
        list={banners}
        progress={progress}
        dotSize={5}
        activeDotSize={8}
      />
    </>
  );
};

export const HomeBannersView = ({ style }: { style?: StyleProp<ViewStyle> }) => {
  const { data: banners } = useBanners(useIsFocused());
  const { width: windowWidth } = useWindowSize();
  // State without a setter keeps the width of the first render, so a later resize doesn't change
  // the slides. If BASE_SPACE were 4, MARGIN would be 8 and a window of 360 would give 344.
  const [width] = useState(windowWidth - 2 * MARGIN);
  return (
    <SvCard
      disablePadding
      topRounded
      bottomRounded
      rightRounded
      leftRounded
      roundSize="lg"
      style={[{ height: HEIGHT, marginHorizontal: MARGIN }, style]}
    >
      <SvShimmer loading={!banners} width={width} height={HEIGHT / 2}>
        {banners?.length ? <BannerSlides banners={banners} width={width} /> : null}
      </SvShimmer>
    </SvCard>
  );
};
