/*
 * Plays the selected video and lets the user swipe to the product's other ones. Each mounted card
 * registers its player in a shared map, and the start of a swipe pauses all of them, so no video
 * goes on playing out of sight. A product with a single video gets just the card.
 */
import { type Ref, useRef } from 'react';
import { useSharedValue } from 'react-native-reanimated';
import { Carousel, CarouselPagination } from '#/components';
import { useText } from '#/data/ui/useText';
import { useSafeArea } from '#/data/ui/window';
import { SvText, SvView } from '#/kit';
import { useWindowSize } from '#/platform/windowSize';
import { GlobalStyles } from '#/theme/globalStyles';
import { PRODUCT_VIDEOS } from './productVideos';
import {
  FRAME_SHARE,
  TutorialVideoPlayer,
  type TutorialVideoPlayerHandle,
} from './TutorialVideoPlayer';

type CardProps = { ref?: Ref<TutorialVideoPlayerHandle>; product: string; number: number };

const VideoCard = ({ ref, product, number }: CardProps) => {
  const text = useText({ namespace: 'tutorial' });
  // The card and the player inside it take the same share of the window's width, so the title row
  // lines up with the video's edges.
  const { width } = useWindowSize();
  const video = PRODUCT_VIDEOS[product]?.[number];
  // A number that has texts but no file renders nothing and registers no player.
  if (!video) return null;
  const titleKey: string = `${product}.videos.${number}.t`;
  return (
    <SvView
      style={[GlobalStyles.alignSelfCenter, GlobalStyles.gp2, { width: width * FRAME_SHARE }]}
    >
      <SvView style={[GlobalStyles.flexRowBetween, GlobalStyles.gp2]}>
        <SvText
          variant="body2-bold"
          color="textTitle"
          numberOfLines={1}
          style={GlobalStyles.flexShrink}
        >
          {text(titleKey)}
        </SvText>
        <SvText variant="caption-regular" color="textSecondary" style={{ flexShrink: 0 }}>
          {text('videoDuration', video.duration)}
        </SvText>
      </SvView>
      <TutorialVideoPlayer ref={ref} video={video} />
    </SvView>
  );
};

type TutorialVideosSliderProps = {
  /** The number of the selected video in `PRODUCT_VIDEOS`, not its index in `videosList`. */
  videoIndex: number;
  videosList: number[];
  product: string;
};

export const TutorialVideosSlider = ({
  videoIndex,
  videosList,
  product,
}: TutorialVideosSliderProps) => {
  const { width } = useWindowSize();
  const { safeHeight } = useSafeArea();
  // Copied first, because reverse works in place and would change the parent's array.
  const numbers = [...videosList].reverse();
  // Turns the video's number into its slide position: with the videos 1 and 2 the slides are 2, 1,
  // so video 1 is at position 1. The number must be in the list, or indexOf gives -1.
  const chosen = numbers.indexOf(videoIndex);
  const progress = useSharedValue(chosen);
  // One map for the component's whole life, by video number. React calls a card's ref with the
  // handle on mounting and with null on unmounting, which adds and removes the entry.
  const players = useRef(new Map<number, TutorialVideoPlayerHandle>()).current;

  // There is nothing to swipe to, so neither the carousel nor a ref for pausing is needed.
  if (videosList.length === 1) return <VideoCard product={product} number={videoIndex} />;

  // The negative margins let the slides, which are as wide as the window, reach past the page's
  // padding. At 65% of the safe height, a slide has room for a portrait video of 60% and the title
  // above it.
  return (
    <SvView style={{ marginHorizontal: -16, gap: 16 }}>
      <Carousel
        data={numbers}
        renderItem={(number) => (
          <VideoCard
            ref={(player) => {
              if (player) players.set(number, player);
              else players.delete(number);
            }}
            product={product}
            number={number}
          />
        )}
        width={width}
        height={safeHeight * 0.65}
        loop={false}
        scrollAnimationDuration={250}
        defaultIndex={chosen}
        progress={progress}
        onSwipeStart={() => {
          for (const player of players.values()) player.pause();
        }}
      />
      <CarouselPagination list={numbers} progress={progress} />
    </SvView>
  );
};
