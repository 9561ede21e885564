/*
 * Plays one tutorial video with its own controls. The first tap swaps the poster for the player,
 * which starts by itself. From then on the player is the source of truth: taps only send it
 * commands, and its events update the playing state, the time and the duration that the controls
 * show. The parent can pause it through the ref.
 */
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useSafeArea } from '#/data/ui/window';
import { SvIcon, SvIconButton, SvImage, SvPressable, SvText, SvView } from '#/kit';
import { useIconLabel } from '#/kit/iconLabels';
import { isRightToLeft } from '#/platform/layoutDirection';
import { VideoPlayer, type VideoPlayerHandle } from '#/platform/videoPlayer';
import { useWindowSize } from '#/platform/windowSize';
import { GlobalStyles } from '#/theme/globalStyles';
import type { TutorialVideoRecord } from './productVideos';
import { SeekBar } from './SeekBar';

/**
 * What a parent may do with the player. The slider uses it to silence videos when a swipe begins.
 */
export type TutorialVideoPlayerHandle = { pause: () => void };

type TutorialVideoPlayerProps = {
  ref?: Ref<TutorialVideoPlayerHandle>;
  video: TutorialVideoRecord;
};

/** Share of the window's width that the video takes. */
export const FRAME_SHARE = 0.9;
/** How long the controls stay visible during playback, in milliseconds. */
const CONTROLS_STAY = 3000;
const WIDE = 16 / 9;

/**
 * Formats seconds as minutes and seconds, dropping fractions: 125.7 becomes 2:05. There is no
 * hours part, so 3725 gives 62:05.
 */
const clock = (seconds: number) => {
  const whole = Math.floor(seconds);
  return `${Math.floor(whole / 60)}:${String(whole % 60).padStart(2, '0')}`;
};

/** Shows a still picture until the first tap. Further taps pause and resume the video. */
export const TutorialVideoPlayer = ({ ref, video }: TutorialVideoPlayerProps) => {
  const { colors } = useAppTheme();
  const { width } = useWindowSize();
  const { safeHeight } = useSafeArea();
  // Null until the first tap, since the player isn't mounted before that. Hence the optional
  // calls.
  const player = useRef<VideoPlayerHandle>(null);
  // Never goes back to false, so the poster doesn't return after the video has ended.
  const [isStarted, setIsStarted] = useState(false);
  // Set only by the player's event, not by taps, so it also follows pauses that come from the
  // parent or the end of the video.
  const [isPlaying, setIsPlaying] = useState(false);
  const [hasControls, setHasControls] = useState(false);
  const [{ time, duration }, setProgress] = useState({ time: 0, duration: 0 });
  // The label is the same in both states. aria-pressed tells whether the video is playing.
  const playLabel = useIconLabel('play_circle');
  // A video without an orientation counts as portrait. A wide frame gets its height from its
  // width, so 320 wide is 180 high, while a portrait one takes 60% of the safe height.
  const isWide = video.orientation === 'horizontal';

  // The handle can be created once because it looks up the player at the time of the call. Pausing
  // a video that hasn't been started does nothing.
  useImperativeHandle(ref, () => ({ pause: () => player.current?.pause() }), []);

  // Hides the controls a while after they appear, but only during playback: a paused video keeps
  // them. A pause clears the running timer, and resuming starts a full one.
  useEffect(() => {
    if (!hasControls || !isPlaying) return;
    const timer = setTimeout(() => setHasControls(false), CONTROLS_STAY);
    return () => clearTimeout(timer);
  }, [hasControls, isPlaying]);

  // Shows the controls with each tap. The first tap only mounts the player, which has autoPlay, so
  // no play call is needed, nor possible while the ref is null.
  const tap = () => {
    setHasControls(true);
    if (!isStarted) setIsStarted(true);
    else if (isPlaying) player.current?.pause();
    else player.current?.play();
  };

  // The order of the layers matters: the picture or video, then the area that takes taps, then the
  // controls. Later siblings lie on top, so a touch on the seek bar or the fullscreen button
  // doesn't also pause the video.
  return (
    <SvView
      style={[
        {
          width: width * FRAME_SHARE,
          backgroundColor: colors.backgroundSurface,
        },
        isWide ? { aspectRatio: WIDE } : { height: safeHeight * 0.6 },
      ]}
    >
      {isStarted ? (
        <VideoPlayer
          ref={player}
          autoPlay
          source={{ uri: video.src }}
          fullscreenOrientation={isWide ? 'landscape' : 'portrait'}
          onPlayingChange={setIsPlaying}
          onProgress={setProgress}
          // Phones don't play a video from its end.
          onEnd={() => player.current?.stop()}
          style={StyleSheet.absoluteFill}
        />
      ) : (
        <SvImage source={video.poster} width="100%" height="100%" />
      )}
      <SvPressable
        aria-label={playLabel}
        aria-pressed={isPlaying}
        onPress={tap}
        style={[StyleSheet.absoluteFill, GlobalStyles.flexRowCenter]}
      >
        {isPlaying ? null : (
          <SvView style={{ borderRadius: 28, backgroundColor: colors.backgroundSurface }}>
            <SvIcon name="play_circle" size={56} color={colors.primary} />
          </SvView>
        )}
      </SvPressable>
      {isStarted && hasControls ? (
        <SvView
          style={[
            GlobalStyles.px3,
            GlobalStyles.gp3,
            {
              position: 'absolute',
              // Overlaps the edges by a pixel: fractional sizes could leave a visible line of
              // video.
              bottom: -1,
              start: -1,
              end: -1,
              height: 45,
              alignItems: 'center',
              // From right to left in both languages, like the seek bar.
              flexDirection: isRightToLeft() ? 'row' : 'row-reverse',
              backgroundColor: colors.backgroundSurface,
            },
          ]}
        >
          <SvText ltr variant="caption-regular">
            {clock(time)}
          </SvText>
          <SeekBar
            share={duration > 0 ? time / duration : 0}
            onSeek={(share) => {
              // The duration is unknown until the first progress event.
              if (duration > 0) player.current?.seek(share * duration);
            }}
          />
          <SvIconButton
            icon="fullscreen"
            size={24}
            variant="simple"
            hitSlop={10}
            onPress={() => player.current?.enterFullscreen()}
          />
        </SvView>
      ) : null}
    </SvView>
  );
};
