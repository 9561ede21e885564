import { useVideoPlayer, VideoView } from 'expo-video';
import { type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type VideoPlayerHandle = {
  play(): void;
  pause(): void;
  /** Pauses the video and returns to the start. */
  stop(): void;
  /** `time` is in seconds. */
  seek(time: number): void;
  /** In full screen the player always shows its own controls. */
  enterFullscreen(): void;
};

export type VideoProgress = { time: number; duration: number };

export type VideoPlayerProps = {
  ref?: Ref<VideoPlayerHandle>;
  source: { uri: string };
  style?: StyleProp<ViewStyle>;
  autoPlay?: boolean;
  /** Shows the platform's own playback controls. */
  controls?: boolean;
  contentFit?: 'contain' | 'cover';
  /** Orientation of the screen while the video is in full screen. */
  fullscreenOrientation?: 'landscape' | 'portrait';
  /** Playback speed; 1 is normal. */
  rate?: number;
  muted?: boolean;
  /** Called whenever playback starts or stops, also by the platform's own controls. */
  onPlayingChange?: (playing: boolean) => void;
  /** Called several times per second; times are in seconds. */
  onProgress?: (progress: VideoProgress) => void;
  onEnd?: () => void;
  onError?: () => void;
};

const PROGRESS_INTERVAL = 0.25;

const FULLSCREEN = {
  landscape: { enable: true, orientation: 'landscape' },
  portrait: { enable: true, orientation: 'portraitUp' },
} as const;

export const VideoPlayer = ({
  ref,
  source,
  style,
  autoPlay = false,
  controls = false,
  contentFit = 'contain',
  fullscreenOrientation,
  rate = 1,
  muted = false,
  onPlayingChange,
  onProgress,
  onEnd,
  onError,
}: VideoPlayerProps) => {
  const view = useRef<VideoView>(null);
  const player = useVideoPlayer(source.uri, (fresh) => {
    fresh.playbackRate = rate;
    fresh.muted = muted;
    if (onProgress) fresh.timeUpdateEventInterval = PROGRESS_INTERVAL;
    if (autoPlay) fresh.play();
  });
  const latest = useRef({ onPlayingChange, onProgress, onEnd, onError });
  latest.current = { onPlayingChange, onProgress, onEnd, onError };

  useEffect(() => {
    const listeners = [
      player.addListener('playToEnd', () => latest.current.onEnd?.()),
      player.addListener('statusChange', (change) => {
        if (change.status === 'error') latest.current.onError?.();
      }),
      player.addListener('playingChange', ({ isPlaying }) =>
        latest.current.onPlayingChange?.(isPlaying),
      ),
      player.addListener('timeUpdate', ({ currentTime }) =>
        latest.current.onProgress?.({ time: currentTime, duration: player.duration }),
      ),
    ];
    return () => {
      for (const listener of listeners) listener.remove();
    };
  }, [player]);

  useImperativeHandle(
    ref,
    () => ({
      play: () => player.play(),
      pause: () => player.pause(),
      stop: () => {
        player.pause();
        player.currentTime = 0;
      },
      seek: (time) => {
        player.currentTime = time;
      },
      enterFullscreen: () => {
        view.current?.enterFullscreen().catch(() => {
          // The video continues to play in its view.
        });
      },
    }),
    [player],
  );

  return (
    <VideoView
      ref={view}
      player={player}
      style={style}
      nativeControls={controls}
      contentFit={contentFit}
      fullscreenOptions={fullscreenOrientation && FULLSCREEN[fullscreenOrientation]}
    />
  );
};
