/*
 * Tests sheets by the dialogs they put into the page and by the callbacks they make. The cases
 * cover which of two stacked sheets gets the Back press, closing by the owner, the contexts that a
 * sheet's content sees, and the order of closing and confirming. Sheets are opened and closed by
 * rendering them again with other props, as an owner would do it.
 */
import { act, createContext, useContext } from 'react';
import { renderInApp } from '#/testing/renderInApp';
import { AppUtils } from '#/utils/appUtils';
import { ConfirmModalLayout } from './ConfirmModalLayout';
import { SvModal } from './SvModal';
import { SvText } from './SvText';

/**
 * The default differs from the value that the test provides, so content cut off from its provider
 * would show "none".
 */
const Pair = createContext('none');
const PairName = () => <SvText>{useContext(Pair)}</SvText>;

/**
 * Labels come from the `title` of each sheet and are listed in document order, so the upper sheet
 * comes last.
 */
const sheets = () =>
  [...document.querySelectorAll('[role="dialog"]')].map((sheet) =>
    sheet.getAttribute('aria-label'),
  );
/**
 * Escape plays the part of Back here. The event is cancelable so that a handler can mark it as
 * handled.
 */
const back = () =>
  act(async () =>
    document.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', cancelable: true })),
  );

test('the back press belongs to the topmost sheet, also when that one may not be closed now', async () => {
  const closeLower = jest.fn();
  const closeUpper = jest.fn();
  // The upper sheet is nested in the lower one, and both stay mounted while just their flags
  // change from one render to the next.
  const stack = (lower: boolean, upper: boolean, dismissible = true) => (
    <SvModal title="lower" open={lower} onClose={closeLower}>
      <SvModal title="upper" open={upper} onClose={closeUpper} dismissible={dismissible} />
    </SvModal>
  );
  const app = await renderInApp(stack(true, false));
  await app.show(stack(true, true, false));
  expect(sheets()).toEqual(['lower', 'upper']);

  await back();
  expect(closeUpper).not.toHaveBeenCalled();
  await app.show(stack(true, true));
  // The upper sheet may be dismissed again by now, but the loading state has to hold back the
  // press as well.
  await act(async () => AppUtils.showLoading());
  await back();
  expect(closeUpper).not.toHaveBeenCalled();
  await act(async () => AppUtils.hideLoading());
  await back();
  expect(closeUpper).toHaveBeenCalledTimes(1);
  // This covers all three presses so far: the two that closed nothing must not have fallen through
  // to the lower sheet either.
  expect(closeLower).not.toHaveBeenCalled();

  // The mocks don't change any state, so the upper sheet stays open until it is rendered as
  // closed.
  await app.show(stack(true, false));
  expect(sheets()).toEqual(['lower']);
  await back();
  expect(closeLower).toHaveBeenCalledTimes(1);
  await app.remove();
});

test('a sheet that its owner closes does not report it, and opens again', async () => {
  const onClose = jest.fn();
  const sheet = (open: boolean) => <SvModal title="sheet" open={open} onClose={onClose} />;
  const app = await renderInApp(sheet(true));
  await app.show(sheet(false));
  expect(sheets()).toEqual([]);
  await app.show(sheet(true));
  expect(sheets()).toEqual(['sheet']);
  expect(onClose).not.toHaveBeenCalled();
  await app.remove();
});

test('a sheet reads the contexts of the place where its owner stands', async () => {
  const app = await renderInApp(
    <Pair.Provider value="BTC">
      <SvModal open>
        <PairName />
      </SvModal>
    </Pair.Provider>,
  );
  expect(document.querySelector('[role="dialog"]')?.textContent).toBe('BTC');
  await app.remove();
});

test('confirming closes first, then acts once, however often it is pressed', async () => {
  jest.useFakeTimers();
  const calls: string[] = [];
  const app = await renderInApp(
    <ConfirmModalLayout
      confirmText="yes"
      onCancel={() => calls.push('close')}
      onConfirm={() => calls.push('confirm')}
    />,
  );
  await app.press('yes');
  // This press comes right after the button appeared and is ignored.
  expect(calls).toEqual([]);
  // Buttons ignore presses for half a second after they appear, in case of a double tap.
  await act(() => jest.advanceTimersByTimeAsync(600));
  await app.press('yes', 2);
  // The layout is removed before the clock moves on, as happens when closing takes it away. The
  // confirmation still has to arrive, and once only.
  await app.remove();
  await act(() => jest.advanceTimersByTimeAsync(600));
  expect(calls).toEqual(['close', 'confirm']);
  jest.useRealTimers();
});
