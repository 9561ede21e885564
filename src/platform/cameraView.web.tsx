/*
 * Shows the front camera in a `video` element and records it with `MediaRecorder`. Mounting opens
 * the stream, which the preview and each recorder share through refs; `startRecording` works only
 * once the stream is there, as `onReady` reports. Its promise settles after `stopRecording`, an
 * error or unmounting, and unmounting also turns the camera off.
 */
import { useEffect, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CameraViewProps, Recording } from './cameraView';

export type { CameraViewHandle, CameraViewProps, Recording } from './cameraView';

const FRONT_CAMERA: MediaStreamConstraints = {
  video: { facingMode: 'user', width: { ideal: 480 }, height: { ideal: 480 } },
};

/**
 * `mediaDevices` is undefined on insecure origins. A rejection lets callers treat this like a
 * refusal by the user.
 */
const openCamera = (): Promise<MediaStream> =>
  navigator.mediaDevices
    ? navigator.mediaDevices.getUserMedia(FRONT_CAMERA)
    : Promise.reject(new Error('The browser keeps the camera from this page'));

const closeCamera = (stream: MediaStream): void => {
  for (const track of stream.getTracks()) track.stop();
};

export const requestCameraPermission = async (): Promise<'granted' | 'denied'> => {
  try {
    // Opening the camera is what makes the browser ask. The stream isn't needed yet, and the
    // camera would stay on if it weren't closed.
    closeCamera(await openCamera());
    return 'granted';
  } catch {
    return 'denied';
  }
};

/** Preferred recording formats. A browser that supports neither chooses one itself. */
const TYPES = ['video/mp4', 'video/webm'];
/** The default bit rate of most browsers; WebKit's default is four times as high. */
const BITS_PER_SECOND = 2_500_000;

const record = (recorder: MediaRecorder): Promise<Recording> =>
  new Promise((resolve, reject) => {
    const pieces: Blob[] = [];
    // Drops the codecs: "video/mp4;codecs=avc1" becomes "video/mp4".
    const type = recorder.mimeType.split(';')[0] || 'video/webm';
    recorder.ondataavailable = ({ data }) => pieces.push(data);
    // Browsers also send `stop` after an error; by then the promise is rejected, and the later
    // call changes nothing.
    recorder.onerror = () => reject(new Error('The recording failed'));
    recorder.onstop = () => {
      const file = new Blob(pieces, { type });
      // The URL keeps the file in memory until it is revoked or the page is closed.
      if (file.size) resolve({ uri: URL.createObjectURL(file), type });
      else reject(new Error('The recording is empty'));
    };
    // Started without an interval, the recorder delivers its data when it stops, just before
    // `onstop`.
    recorder.start();
  });

const styles = StyleSheet.create({ clip: { overflow: 'hidden' } });
/**
 * Mirrors the preview only; the recording isn't flipped.
 */
const FILL = {
  width: '100%',
  height: '100%',
  objectFit: 'cover',
  transform: 'scaleX(-1)',
} as const;

export const CameraView = ({ ref, style, onReady, onUnavailable }: CameraViewProps) => {
  const video = useRef<HTMLVideoElement>(null);
  const stream = useRef<MediaStream | null>(null);
  const recorder = useRef<MediaRecorder | null>(null);
  // The effect below runs once and would otherwise keep calling the callbacks of the first render.
  const latest = useRef({ onReady, onUnavailable });
  latest.current = { onReady, onUnavailable };

  useEffect(() => {
    let gone = false;
    const open = () =>
      openCamera().then(
        (opened) => {
          // The view can be unmounted while the browser still asks for permission. The cleanup had
          // no stream to close then, so it is closed here.
          if (gone) return closeCamera(opened);
          // The track ends when another app takes over the camera.
          for (const track of opened.getTracks()) track.onended = open;
          stream.current = opened;
          if (video.current) video.current.srcObject = opened;
          // Called again each time the camera is reopened.
          latest.current.onReady?.();
        },
        () => latest.current.onUnavailable?.(),
      );
    void open();
    return () => {
      gone = true;
      // Stopping lets a pending `startRecording` settle.
      if (recorder.current?.state === 'recording') recorder.current.stop();
      // `stop` on a track fires no `ended` event, so this doesn't reopen the camera.
      if (stream.current) closeCamera(stream.current);
    };
  }, []);

  useImperativeHandle(
    ref,
    () => ({
      startRecording: async () => {
        if (!stream.current) throw new Error('The camera is not ready');
        const mimeType = TYPES.find((type) => MediaRecorder.isTypeSupported(type));
        recorder.current = new MediaRecorder(stream.current, {
          mimeType,
          videoBitsPerSecond: BITS_PER_SECOND,
        });
        return record(recorder.current);
      },
      stopRecording: () => {
        // The recorder may be missing, or have stopped by itself when its tracks ended.
        if (recorder.current?.state === 'recording') recorder.current.stop();
      },
    }),
    [],
  );

  return (
    <View style={[style, styles.clip]}>
      <video ref={video} autoPlay muted playsInline style={FILL} />
    </View>
  );
};
