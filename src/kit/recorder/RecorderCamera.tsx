/*
 * Records a video of fixed length and shows it for checking in the same round window. A press
 * starts `useRecording`, whose callbacks run the ring and hand the finished file to the parent.
 * Once the parent passes that file back as `video`, the player replaces the camera, and the next
 * press discards it.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { CameraView, type CameraViewHandle, type Recording } from '#/platform/cameraView';
import type { PickedFile } from '#/platform/pickers';
import { AppUtils } from '#/utils/appUtils';
import { DeviceFunction } from '#/utils/deviceFunction';
import { SvView } from '../SvView';
import { RecorderButton, type RecorderMode } from './RecorderButton';
import { RecorderPlayer } from './RecorderPlayer';
import { RecorderProgress, type RecorderProgressHandle } from './RecorderProgress';
import { useRecording } from './useRecording';

/** Browsers record in formats of their own, and their URLs contain no file name. */
const toFile = ({ uri, type }: Recording): PickedFile => ({
  name: /[^/]+\.\w+$/.exec(uri)?.[0] ?? `video.${type.split('/')[1]}`,
  type,
  uri: DeviceFunction.getFilePath(uri),
});

type PreviewProps = {
  camera: React.RefObject<CameraViewHandle | null>;
  onReady: () => void;
  onGone: () => void;
  onUnavailable: () => void;
};

const Preview = ({ camera, onReady, onGone, onUnavailable }: PreviewProps) => {
  // `onGone` is the cleanup, so it runs on unmounting. It would also run whenever its identity
  // changed, with the camera still there.
  useEffect(() => onGone, [onGone]);
  return (
    <CameraView
      ref={camera}
      onReady={onReady}
      onUnavailable={onUnavailable}
      style={StyleSheet.absoluteFill}
    />
  );
};

type RecorderCameraProps = {
  /** Length of the video, in seconds. */
  time: number;
  video?: PickedFile;
  /**
   * Called without a file to discard the current video.
   */
  setVideo: (file?: PickedFile) => void;
};

export const RecorderCamera = ({ time, video, setVideo }: RecorderCameraProps) => {
  const camera = useRef<CameraViewHandle>(null);
  const ring = useRef<RecorderProgressHandle>(null);
  // What the button offers, not whether a recording runs. It is "retake" from the start of a
  // recording, when the button is still disabled.
  const [mode, setMode] = useState<RecorderMode>('capture');

  const { recording, begin, fail, onCameraReady, onCameraGone } = useRecording({
    camera,
    time,
    onStart: () => ring.current?.start(),
    onDone: (file) => setVideo(toFile(file)),
    // Without the new mode, the button would offer to retake a video that doesn't exist.
    onFail: () => {
      ring.current?.reset();
      setMode('capture');
      AppUtils.showSnackbar({
        messageKey: 'videoRecordError',
        nsKey: 'ERRORS',
        variant: 'error',
      });
    },
  });

  // Retaking takes two presses: the first discards the video and brings the camera back, the
  // second records.
  const press = () => {
    setVideo(undefined);
    if (mode === 'capture') {
      setMode('retake');
      begin();
    } else {
      ring.current?.reset();
      setMode('capture');
    }
  };

  return (
    <SvView style={{ alignItems: 'center', gap: 40 }}>
      <RecorderProgress ref={ring} time={time}>
        {video ? (
          <RecorderPlayer file={video} />
        ) : (
          <Preview
            camera={camera}
            onReady={onCameraReady}
            onGone={onCameraGone}
            onUnavailable={() => {
              // Losing the camera only counts as a failure during a recording.
              if (recording) fail();
            }}
          />
        )}
      </RecorderProgress>
      <RecorderButton type={mode} disabled={recording} onPress={press} />
    </SvView>
  );
};
