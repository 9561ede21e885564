import {
  type RefObject,
  useCallback,
  useEffect,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import { AppState } from 'react-native';
import type { CameraViewHandle, Recording } from '#/platform/cameraView';

type RecordingOptions = {
  camera: RefObject<CameraViewHandle | null>;
  /** Length of the video, in seconds. */
  time: number;
  onStart: () => void;
  onDone: (recording: Recording) => void;
  onFail: () => void;
};

const EARLIEST_START = 100;
const LATEST_START = 5000;
/**
 * Milliseconds to wait for the file after the recording has ended. With a shorter limit, recording
 * would fail every time on slow phones.
 */
const LATEST_FILE = 15_000;

/**
 * Records a video of a fixed length, as soon as the camera is ready. A recording that ends early
 * counts as failed: phones return the partial file as if it were complete.
 */
export const useRecording = (options: RecordingOptions) => {
  const latest = useRef(options);
  latest.current = options;
  const [recording, setRecording] = useState(false);
  const attempt = useRef(0);
  const ready = useRef(false);
  const due = useRef(false);
  const timers = useRef<ReturnType<typeof setTimeout>[]>([]);

  const clearTimers = useCallback(() => {
    for (const timer of timers.current) clearTimeout(timer);
    timers.current = [];
    due.current = false;
  }, []);

  const end = useCallback(() => {
    attempt.current += 1;
    clearTimers();
    setRecording(false);
  }, [clearTimers]);

  const fail = useCallback(() => {
    end();
    latest.current.onFail();
  }, [end]);

  const startWhenReady = useCallback(() => {
    const { camera, time, onStart } = latest.current;
    if (!due.current || !ready.current || !camera.current) return;
    clearTimers();
    const current = attempt.current;
    let isWhole = false;
    onStart();
    timers.current = [
      setTimeout(() => {
        isWhole = true;
        timers.current = [setTimeout(fail, LATEST_FILE)];
        camera.current?.stopRecording();
      }, time * 1000),
    ];
    camera.current.startRecording().then(
      (file) => {
        if (attempt.current !== current) return;
        if (!isWhole) return fail();
        end();
        latest.current.onDone(file);
      },
      () => {
        if (attempt.current === current) fail();
      },
    );
  }, [clearTimers, end, fail]);

  const abandon = useCallback(() => {
    attempt.current += 1;
    clearTimers();
    latest.current.camera.current?.stopRecording();
  }, [clearTimers]);

  // A layout effect, because the camera's ref is already cleared when other effects are cleaned up.
  useLayoutEffect(() => abandon, [abandon]);

  // Leaving the app, also for a call, stops the recording. The user sees the failure on return.
  useEffect(() => {
    if (!recording) return;
    let hasLeft = false;
    const watch = AppState.addEventListener('change', (state) => {
      if (state === 'background') {
        hasLeft = true;
        abandon();
      } else if (state === 'active' && hasLeft) fail();
    });
    return () => watch.remove();
  }, [recording, abandon, fail]);

  const actions = useMemo(
    () => ({
      begin: () => {
        clearTimers();
        attempt.current += 1;
        setRecording(true);
        timers.current = [
          setTimeout(() => {
            due.current = true;
            startWhenReady();
          }, EARLIEST_START),
          setTimeout(fail, LATEST_START),
        ];
      },
      onCameraReady: () => {
        ready.current = true;
        startWhenReady();
      },
      onCameraGone: () => {
        ready.current = false;
      },
    }),
    [clearTimers, fail, startWhenReady],
  );

  return { recording, fail, ...actions };
};
