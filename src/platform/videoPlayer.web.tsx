/*
 * Plays a video in the browser's own `<video>` element. Most props go straight to the element,
 * while an effect applies the speed and starts automatic playback. The handle given to the parent
 * acts on the same element through the `video` ref, and the element's events come back through the
 * callbacks. Entering full screen switches the controls on, and a listener restores the `controls`
 * prop afterwards.
 */
import { useEffect, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import type { VideoPlayerProps } from './videoPlayer';

export type { VideoPlayerHandle, VideoPlayerProps, VideoProgress } from './videoPlayer';

/** Browsers block videos with sound that start without a user action, but allow muted ones. */
const start = (video: HTMLVideoElement | null): void => {
  // A refused start is tried once more without sound. If that is refused too, the error is dropped
  // and the video stays muted.
  video?.play().catch(() => {
    video.muted = true;
    video.play().catch(() => undefined);
  });
};

type PhoneVideo = HTMLVideoElement & { webkitEnterFullscreen?: () => void };
type TurnableScreen = ScreenOrientation & { lock?: (to: string) => Promise<void> };

/**
 * iPhones support full screen only for videos, and few browsers let a page lock the orientation.
 */
const fillScreen = async (video: PhoneVideo, orientation: string): Promise<void> => {
  // Without `requestFullscreen` the orientation is left alone; if the `webkit` method is missing
  // too, nothing happens.
  if (!video.requestFullscreen) return video.webkitEnterFullscreen?.();
  await video.requestFullscreen();
  // Comes after the request, so that a refusal, which throws above, leaves the controls as they
  // were.
  video.controls = true;
  // Comes last, because browsers that can lock the orientation usually demand full screen first.
  await (screen.orientation as TurnableScreen).lock?.(orientation);
};

export const VideoPlayer = ({
  ref,
  source,
  style,
  autoPlay = false,
  controls = false,
  contentFit = 'contain',
  fullscreenOrientation = 'portrait',
  rate = 1,
  muted = false,
  onPlayingChange,
  onProgress,
  onEnd,
  onError,
}: VideoPlayerProps) => {
  const video = useRef<HTMLVideoElement>(null);

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs again for a new source
  useEffect(() => {
    if (!video.current) return;
    // Loading a source resets `playbackRate` to the default rate. With only the line below, a
    // speed of 1.5 could fall back to 1.
    video.current.defaultPlaybackRate = rate;
    video.current.playbackRate = rate;
    if (autoPlay) start(video.current);
  }, [autoPlay, rate, source.uri]);

  useEffect(() => {
    const player = video.current;
    const leaveFullscreen = () => {
      // The event also fires on entering, when the player is the full screen element; its controls
      // must then stay on.
      if (player && document.fullscreenElement !== player) player.controls = controls;
    };
    player?.addEventListener('fullscreenchange', leaveFullscreen);
    return () => player?.removeEventListener('fullscreenchange', leaveFullscreen);
  }, [controls]);

  useImperativeHandle(
    ref,
    () => ({
      // Goes through `start`, so a refused call continues muted instead of rejecting.
      play: () => start(video.current),
      pause: () => video.current?.pause(),
      stop: () => {
        if (!video.current) return;
        video.current.pause();
        video.current.currentTime = 0;
      },
      seek: (time) => {
        if (video.current) video.current.currentTime = time;
      },
      enterFullscreen: () => {
        if (!video.current) return;
        fillScreen(video.current, fullscreenOrientation).catch(() => {
          // The browser has refused full screen or the orientation; the video continues to play.
        });
      },
    }),
    [fullscreenOrientation],
  );

  return (
    <View style={style}>
      <video
        ref={video}
        src={source.uri}
        controls={controls}
        muted={muted}
        playsInline
        onPlay={() => onPlayingChange?.(true)}
        onPause={() => onPlayingChange?.(false)}
        onTimeUpdate={({ currentTarget: { currentTime, duration } }) =>
          onProgress?.({ time: currentTime, duration })
        }
        onEnded={onEnd}
        onError={onError}
        style={{ width: '100%', height: '100%', objectFit: contentFit }}
      />
    </View>
  );
};
