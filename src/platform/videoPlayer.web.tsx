import { useEffect, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import type { VideoPlayerProps } from './videoPlayer';

export type { VideoPlayerHandle, VideoPlayerProps } from './videoPlayer';

/** Browsers refuse to start a video with sound unasked; without sound they let it play. */
const start = (video: HTMLVideoElement | null): void => {
  video?.play().catch(() => {
    video.muted = true;
    video.play().catch(() => undefined);
  });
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
  const video = useRef<HTMLVideoElement>(null);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another source starts anew
  useEffect(() => {
    if (!video.current) return;
    video.current.defaultPlaybackRate = rate;
    video.current.playbackRate = rate;
    if (autoPlay) start(video.current);
  }, [autoPlay, rate, source.uri]);

  useImperativeHandle(
    ref,
    () => ({
      play: () => start(video.current),
      pause: () => video.current?.pause(),
      stop: () => {
        if (!video.current) return;
        video.current.pause();
        video.current.currentTime = 0;
      },
    }),
    [],
  );

  return (
    <View style={style}>
      <video
        ref={video}
        src={source.uri}
        controls={controls}
        muted={muted}
        playsInline
        onEnded={onEnd}
        onError={onError}
        style={{ width: '100%', height: '100%', objectFit: contentFit }}
      />
    </View>
  );
};
