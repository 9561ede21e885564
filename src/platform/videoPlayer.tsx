import { useVideoPlayer, VideoView } from 'expo-video';
import { type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type VideoPlayerHandle = {
  play(): void;
  pause(): void;
  /** Ends playing and returns to the start. */
  stop(): void;
  /** Jumps to this time, in seconds. */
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
  /** The player's own buttons and bars. */
  controls?: boolean;
  contentFit?: 'contain' | 'cover';
  /** How the screen is held for a video that fills it. */
  fullscreenOrientation?: 'landscape' | 'portrait';
  /** Speed of playing, 1 being the video's own. */
  rate?: number;
  muted?: boolean;
  /** The video began or ceased to play, by whatever means. */
  onPlayingChange?: (playing: boolean) => void;
  /** Called several times a second, with seconds. */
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
          // The video goes on in its frame.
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
