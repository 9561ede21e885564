import { type ReactNode, useEffect, useState } from 'react';
import { useCountdownTimer } from '#/data/ui/timing';
import { useText } from '#/data/ui/useText';
import { SvModal } from '#/kit';
import { ConfirmModalLayout } from '#/layouts';
import { VideoPlayer } from '#/platform/videoPlayer';
import { useWindowSize } from '#/platform/windowSize';
import { GlobalStyles } from '#/theme/globalStyles';

const OVER = '00:00';
/** Share of the window's height that the video takes. */
const VIDEO_SHARE = 0.45;

type VideoTutorialProps = {
  open: boolean;
  /** In seconds: so long the button waits. */
  videoDuration: number;
  videoSrc: string;
  playbackSpeed?: number;
  /** The wait in seconds instead of minutes and seconds. */
  showSeconds?: boolean;
  /** Without the video and its wait. */
  isSeen?: boolean;
  title?: string;
  /** Stands under the video. */
  children?: ReactNode;
  onClose: () => void;
};

/** A sheet that only its own button closes, once the video had the time to end. */
export const VideoTutorial = ({
  open,
  videoDuration,
  videoSrc,
  playbackSpeed = 1,
  showSeconds = false,
  isSeen = false,
  title,
  children,
  onClose,
}: VideoTutorialProps) => {
  const text = useText();
  const { height } = useWindowSize();
  // The video stays in its place while the sheet slides away.
  const [shown, setShown] = useState({ open, withVideo: !isSeen });
  if (shown.open !== open) setShown({ open, withVideo: open ? !isSeen : shown.withVideo });
  const { withVideo } = shown;
  const { timeStr, seconds, startCountdown } = useCountdownTimer({
    timer: withVideo ? videoDuration / playbackSpeed : 0,
    autoStart: false,
  });
  useEffect(() => {
    if (open && withVideo) startCountdown();
  }, [open, withVideo, startCountdown]);

  const isWaiting = timeStr !== OVER;
  const wait = showSeconds ? `(${seconds} ${text('second')})` : timeStr;
  const label = text('buttons.gotIt');
  return (
    <SvModal
      open={open}
      title={title}
      noHeader={!title}
      dismissible={false}
      enableHandlePanningGesture={false}
      enableContentPanningGesture={false}
      enableDynamicSizing
    >
      <ConfirmModalLayout
        enableDynamicSizing
        closeOnConfirm={false}
        contentStyle={[GlobalStyles.gp4, !title && GlobalStyles.py4]}
        confirmText={isWaiting ? `${label} ${wait}` : label}
        confirmDisable={isWaiting}
        onConfirm={onClose}
      >
        {withVideo ? (
          <VideoPlayer
            autoPlay
            source={{ uri: videoSrc }}
            rate={playbackSpeed}
            style={{ width: '100%', height: height * VIDEO_SHARE }}
          />
        ) : null}
        {children}
      </ConfirmModalLayout>
    </SvModal>
  );
};
