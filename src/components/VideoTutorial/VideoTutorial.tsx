import { type ReactNode, useEffect, useState } from 'react';
import { useCountdownTimer } from '#/data/ui/timing';
import { useText } from '#/data/ui/useText';
import { SvModal } from '#/kit';
import { ConfirmModalLayout } from '#/layouts';
import { VideoPlayer } from '#/platform/videoPlayer';
import { useWindowSize } from '#/platform/windowSize';
import { GlobalStyles } from '#/theme/globalStyles';

const OVER = '00:00';
/** Height of the video as a share of the window's height. */
const VIDEO_SHARE = 0.45;

type VideoTutorialProps = {
  open: boolean;
  /** Length of the video in seconds. The button is disabled until the video could have ended. */
  videoDuration: number;
  videoSrc: string;
  playbackSpeed?: number;
  /** Shows the remaining time in seconds instead of minutes and seconds. */
  showSeconds?: boolean;
  /** Leaves out the video and its waiting time. */
  isSeen?: boolean;
  title?: string;
  /** Content below the video. */
  children?: ReactNode;
  onClose: () => void;
};

/** A sheet with a video. It can only be closed with its button, after the duration of the video. */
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
  // Keeps the video mounted while the sheet is closing.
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
