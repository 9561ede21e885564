import { Camera, CameraView as DeviceCamera } from 'expo-camera';
import { type Ref, useImperativeHandle, useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type Recording = { uri: string; type: string };

export type CameraViewHandle = {
  /** Resolves with the finished file once the recording is stopped; rejects when it fails. */
  startRecording(): Promise<Recording>;
  stopRecording(): void;
};

export type CameraViewProps = {
  ref?: Ref<CameraViewHandle>;
  style?: StyleProp<ViewStyle>;
  /** Called when recording can start. */
  onReady?: () => void;
  /** Called if there is no front camera or it can't be used. */
  onUnavailable?: () => void;
};

export const requestCameraPermission = async (): Promise<'granted' | 'denied'> => {
  const { granted } = await Camera.requestCameraPermissionsAsync();
  return granted ? 'granted' : 'denied';
};

/** The front camera, recording without sound. */
export const CameraView = ({ ref, style, onReady, onUnavailable }: CameraViewProps) => {
  const camera = useRef<DeviceCamera>(null);

  useImperativeHandle(
    ref,
    () => ({
      startRecording: async () => {
        // iOS only: few browsers can play HEVC, the default codec of iPhones.
        const video = await camera.current?.recordAsync({ codec: 'avc1' });
        if (!video) throw new Error('The camera delivered no recording');
        return { uri: video.uri, type: 'video/mp4' };
      },
      stopRecording: () => camera.current?.stopRecording(),
    }),
    [],
  );

  return (
    <DeviceCamera
      ref={camera}
      style={style}
      facing="front"
      mode="video"
      videoQuality="480p"
      mute
      onCameraReady={onReady}
      onMountError={onUnavailable}
    />
  );
};
