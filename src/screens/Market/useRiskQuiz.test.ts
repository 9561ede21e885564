/*
 * Runs `useRiskQuiz` in a rendered hook against a mocked statement request. `publish` sets what
 * the server returns, and `visit` mounts the hook and waits for the quiz. Storage is cleared
 * before each test, so a version accepted in one test can't keep the quiz closed in the next.
 */
import { CoreChapar } from '#/services/core/coreChapar';
import { MMKVStorage } from '#/state/storages';
import { renderHook } from '#/testing/renderHook';
import { useRiskQuiz } from './useRiskQuiz';

/**
 * The texts are the same for each question, as the quiz compares only the index of the answer.
 */
const question = (answerIndex: number) => ({
  question: '?',
  answers: { answer1: 'Yes', answer2: 'No', answerIndex },
});

/**
 * The right answers are 0 for the first question and 1 for the second. Calling it again replaces
 * the response, which is how a test publishes a new version.
 */
const publish = (version: number) =>
  jest.spyOn(CoreChapar, 'getPairStatement').mockResolvedValue({
    success: true,
    data: {
      statement: { enable: true, title: '!', version, questions: [question(0), question(1)] },
    },
  } as never);

/** Opens the market's page and waits long enough for the quiz to appear. */
const visit = async (options: { pairId: number; isInFront: boolean }) => {
  // The callback reads `options` on each render. A test can therefore change the object and call
  // `stay` to simulate a new focus or market without mounting again.
  const page = renderHook(() => useRiskQuiz(options.pairId, options.isInFront));
  const stay = async () => {
    await page.draw();
    // This must be longer than the 700 ms that the hook waits before it opens the quiz.
    await page.run(() => new Promise((resolve) => setTimeout(resolve, 750)));
    return page.current();
  };
  // The spread copies the state as it is after the first wait. `first.open` therefore never
  // changes, and later checks must read `current()` or the result of another `stay`.
  return { ...page, stay, ...(await stay()) };
};

beforeEach(() => MMKVStorage.clearAll());

test('a statement is passed with the right answers only, once a version, market by market', async () => {
  publish(1);
  const first = await visit({ pairId: 5, isInFront: true });
  expect(first.open).toBe(true);
  expect(first.current().isPassed).toBe(false);
  // The first question gets the wrong choice and the second the right one, so the quiz fails until
  // the first is corrected.
  await first.run(() => first.answer(0, 1));
  await first.run(() => first.answer(1, 1));
  expect(first.current().isPassed).toBe(false);
  await first.run(() => first.answer(0, 0));
  expect(first.current().isPassed).toBe(true);
  await first.run(() => first.current().confirm());
  expect(first.current().open).toBe(false);
  await first.unmount();

  const second = await visit({ pairId: 5, isInFront: true });
  expect(second.open).toBe(false);
  await second.unmount();

  // Version 1 is stored for this market, so only the new version makes the quiz open again.
  publish(2);
  const third = await visit({ pairId: 5, isInFront: true });
  expect(third.open).toBe(true);
  await third.unmount();
});

test('dismissed, it waits for the next visit; another market asks afresh', async () => {
  publish(1);
  const where = { pairId: 5, isInFront: false };
  const page = await visit(where);
  expect(page.open).toBe(false);
  where.isInFront = true;
  expect((await page.stay()).open).toBe(true);
  await page.run(() => page.answer(0, 0));
  await page.run(() => page.close());

  where.isInFront = false;
  await page.stay();
  where.isInFront = true;
  // Coming back to the front isn't a new visit while the hook stays mounted: the quiz remains
  // closed and keeps its answers.
  expect(await page.stay()).toMatchObject({ open: false, answers: { 0: 0 } });

  where.pairId = 7;
  expect(await page.stay()).toMatchObject({ open: true, answers: {}, isPassed: false });
  await page.unmount();
});
