/*
 * Drives `useRecording` with a fake camera, whose promise the tests settle by hand, and fake
 * timers that move the clock. `setUp` renders the hook with a time of 5 seconds and returns the
 * controls; `recorder()` reads the hook's latest result. The tests follow an attempt from `begin`
 * to its single outcome, `onDone` or `onFail`.
 */
import { act } from 'react';
import type { Recording } from '#/platform/cameraView';
import { renderHook } from '#/testing/renderHook';
import { useRecording } from './useRecording';

const CLIP: Recording = { uri: 'file:///clip.mp4', type: 'video/mp4' };

const setUp = async () => {
  // Fake timers from an earlier test would still be on during the first render. The hook sets its
  // timers in `begin`, so switching after `draw` is early enough to control them.
  jest.useRealTimers();
  let finish: (clip: Recording) => void = () => undefined;
  let breakOff: () => void = () => undefined;
  const camera = {
    startRecording: jest.fn(
      () =>
        new Promise<Recording>((resolve, reject) => {
          // Each `startRecording` replaces both functions; the helpers below look them up when
          // called, so they settle the newest recording.
          finish = resolve;
          breakOff = () => reject(new Error('full'));
        }),
    ),
    stopRecording: jest.fn(() => finish(CLIP)),
  };
  const events = { onStart: jest.fn(), onDone: jest.fn(), onFail: jest.fn() };
  const { draw, current: recorder } = renderHook(() =>
    useRecording({ camera: { current: camera }, time: 5, ...events }),
  );
  await draw();
  jest.useFakeTimers();
  const pass = (time: number) => act(async () => jest.advanceTimersByTime(time));
  const happen = (what: () => void) => act(async () => what());
  return {
    camera,
    events,
    recorder,
    pass,
    breakOff: () => happen(breakOff),
    endEarly: () => happen(() => finish(CLIP)),
    show: (state: DocumentVisibilityState) =>
      happen(() => {
        jest.spyOn(document, 'visibilityState', 'get').mockReturnValue(state);
        document.dispatchEvent(new Event('visibilitychange'));
      }),
  };
};

test('a recording starts when the camera is ready and ends by itself', async () => {
  const { camera, events, recorder, pass } = await setUp();
  await act(async () => recorder().begin());
  await pass(900);
  expect(camera.startRecording).not.toHaveBeenCalled();
  await act(async () => recorder().onCameraReady());
  expect(events.onStart).toHaveBeenCalledTimes(1);
  await pass(4999);
  expect(recorder().recording).toBe(true);
  // The start came at 900 ms, so the stop is due 5000 ms later. `stopRecording` resolves the clip,
  // and `act` lets the promise settle before the checks.
  await pass(1);
  expect(events.onDone.mock.calls).toEqual([[CLIP]]);
  expect(recorder().recording).toBe(false);
});

test('a camera that never gets ready or breaks off leaves the button usable', async () => {
  const { events, recorder, pass, breakOff } = await setUp();
  await act(async () => recorder().begin());
  await pass(5000);
  expect(events.onFail).toHaveBeenCalledTimes(1);
  expect(recorder().recording).toBe(false);

  // The timeout has cleared the first attempt, so a camera that is ready now starts nothing until
  // `begin` is called again.
  await act(async () => recorder().onCameraReady());
  await act(async () => recorder().begin());
  await pass(100);
  await breakOff();
  expect(events.onFail).toHaveBeenCalledTimes(2);
  expect(recorder().recording).toBe(false);
  expect(events.onDone).not.toHaveBeenCalled();
});

type Scene = Awaited<ReturnType<typeof setUp>>;

test.each<[string, (scene: Scene) => Promise<void>]>([
  ['the camera hands over what it has got', ({ endEarly }) => endEarly()],
  [
    'the person leaves the app for a moment',
    async ({ show, events, pass }) => {
      await show('hidden');
      // Leaving has cleared the timers and made the attempt outdated, so neither the clip from
      // `stopRecording` nor the passing minute reports anything.
      await pass(60_000);
      expect(events.onFail).not.toHaveBeenCalled();
      await show('visible');
    },
  ],
  [
    'no clip ever comes',
    async ({ camera, pass }) => {
      camera.stopRecording.mockImplementation(() => undefined);
      // The recording began at 100 ms and is 2900 ms old. The stop follows after 2100 ms and the
      // limit for the file 15,000 ms later: 17,100 ms in all, within these 20,000.
      await pass(20_000);
    },
  ],
])('a recording fails when %s', async (_name, happens) => {
  const scene = await setUp();
  const { events, recorder, pass } = scene;
  await act(async () => recorder().onCameraReady());
  await act(async () => recorder().begin());
  await pass(3000);
  await happens(scene);
  expect(events.onFail).toHaveBeenCalledTimes(1);
  expect(events.onDone).not.toHaveBeenCalled();
  expect(recorder().recording).toBe(false);
});
