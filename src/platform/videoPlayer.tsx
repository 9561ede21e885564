import { useVideoPlayer, VideoView } from 'expo-video';
import { type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type VideoPlayerHandle = {
  play(): void;
  pause(): void;
  /** Ends playing and returns to the start. */
  stop(): void;
};

export type VideoPlayerProps = {
  ref?: Ref<VideoPlayerHandle>;
  source: { uri: string };
  style?: StyleProp<ViewStyle>;
  autoPlay?: boolean;
  /** The player's own buttons and bars. */
  controls?: boolean;
  contentFit?: 'contain' | 'cover';
  /** Speed of playing, 1 being the video's own. */
  rate?: number;
  muted?: boolean;
  onEnd?: () => void;
  onError?: () => void;
};

export const VideoPlayer = ({
  ref,
  source,
  style,
  autoPlay = false,
  controls = false,
  contentFit = 'contain',
  rate = 1,
  muted = false,
  onEnd,
  onError,
}: VideoPlayerProps) => {
  const player = useVideoPlayer(source.uri, (fresh) => {
    fresh.playbackRate = rate;
    fresh.muted = muted;
    if (autoPlay) fresh.play();
  });
  const latest = useRef({ onEnd, onError });
  latest.current = { onEnd, onError };

  useEffect(() => {
    const end = player.addListener('playToEnd', () => latest.current.onEnd?.());
    const status = player.addListener('statusChange', (change) => {
      if (change.status === 'error') latest.current.onError?.();
    });
    return () => {
      end.remove();
      status.remove();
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
    }),
    [player],
  );

  return (
    <VideoView player={player} style={style} nativeControls={controls} contentFit={contentFit} />
  );
};
