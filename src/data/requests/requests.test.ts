/*
 * Mounts the request hooks with scripted services and follows each request from its start to the
 * toasts and the loading overlay. Toast texts land in `shown`, and the overlay is read from the
 * store that the tests share. The answer of the service decides which texts appear and when the
 * overlay goes. The last two tests cover the cursor in a page's URL and the list that follows such
 * cursors.
 */
import { useQuery } from '@tanstack/react-query';
import { ChaparError } from '#/services/chapar/chapar';
import { isStartedByUser } from '#/services/chapar/silently';
import type { ChaparResult, CursorPagedList } from '#/services/chapar/types';
import { queryClient } from '#/state/queryClient';
import { store } from '#/state/store';
import { renderHook } from '#/testing/renderHook';
import { setToastHost, type ToastEntry } from '#/utils/toastHost';
import { extractCursorFromURL, useChaparCursorPagination } from './useChaparCursorPagination';
import { usePostRequest } from './usePostRequest';
import { useService } from './useService';

const shown: string[] = [];

beforeEach(() => {
  shown.length = 0;
  // Has to come before the spy on `console.log`: restoring later would remove it, and a test below
  // reads its calls.
  jest.restoreAllMocks();
  setToastHost({ show: ({ text1 }) => shown.push(text1) });
  jest.spyOn(console, 'log').mockImplementation(() => {});
});

const isOverlayUp = () => store.getState().App.appLoading;

const UNTOLD = 'صرافی نتوانست این کار را انجام دهد. دوباره تلاش کنید.';
const NO_CONNECTION = 'به اینترنت متصل نیستید';

test.each<[string, ChaparResult<number>, string[]]>([
  ['accepted with a text', { success: true, data: 1, message: 'Done' }, ['Done']],
  ['accepted without a text', { success: true, data: 1 }, [NO_CONNECTION]],
  // The HTTP client has already shown the reason.
  ['refused', { success: false, message: 'No' }, []],
  ['never answered', { success: false, noReply: 'nothing' }, [NO_CONNECTION]],
  ['answered by a gateway', { success: false, noReply: 'unreadable' }, [UNTOLD]],
])('a request that is %s', async (_name, result, texts) => {
  // Called for refused requests too, so a callback has to look at `success` in `data`. Its error
  // must neither change the result nor leave the overlay up.
  const onSuccess = jest.fn(() => {
    throw new Error('The screen has failed');
  });
  const fetchSessions = jest.fn(async () => 1);
  const service = jest.fn(async (_body: { id: number }) => {
    // If either expectation fails, the service rejects, and the caller no longer gets the `result`
    // object that is compared below.
    expect(isOverlayUp()).toBe(true);
    expect(isStartedByUser()).toBe(true);
    return result;
  });
  const owner = renderHook(() => {
    // Disabled, so it doesn't load when mounted: the one call counted below comes from the
    // request, even a refused one.
    useQuery({ queryKey: ['sessions'], queryFn: fetchSessions, enabled: false });
    // The success message borrows the no-connection text. In the row accepted without a text it
    // therefore means success, and in the row never answered it means failure.
    return usePostRequest({
      service,
      onSuccess,
      invalidateKey: 'sessions',
      successMessage: 'netInfo.noConnection',
    });
  });
  await owner.draw();

  await owner.run(async () => {
    expect(await owner.current().onSendPostRequest({ id: 7 })).toBe(result);
    expect(isOverlayUp()).toBe(false);
  });
  expect(onSuccess).toHaveBeenCalledWith({ data: result, variables: { id: 7 } });
  expect(fetchSessions).toHaveBeenCalledTimes(1);
  expect(shown).toEqual(texts);
  expect(owner.current()).toMatchObject({ data: result, isLoading: false });
  await owner.unmount();
});

// An ordinary error is told of by its own message. For a ChaparError with an empty message the
// result decides: a message in it has been displayed already, `noReply` selects the connection
// text, and without a result the general text appears.
test.each([
  [new Error('Broken'), ['Broken']],
  [new ChaparError('', 400, { success: false, message: 'Shown already' }), []],
  [new ChaparError('', 400), [UNTOLD]],
  [new ChaparError('', 0, { success: false, noReply: 'nothing' }), [NO_CONNECTION]],
])('a request that fails with %p is told of, and the overlay goes', async (error, texts) => {
  const onAccepted = jest.fn();
  // Throws before there is a promise, so catching rejections alone would not do. The function's
  // name matters as well, because the log is searched for it.
  const sendCode = () => {
    throw error;
  };
  const owner = renderHook(() => usePostRequest({ service: sendCode, onAccepted }));
  await owner.draw();
  await owner.run(async () => {
    expect(await owner.current().onSendPostRequest()).toMatchObject({ success: false });
  });
  expect(isOverlayUp()).toBe(false);
  expect(onAccepted).not.toHaveBeenCalled();
  expect(shown).toEqual(texts);
  const log = jest.mocked(console.log).mock.calls.join();
  expect(log.includes('fileName: sendCode')).toBe(!(error instanceof ChaparError));
  await owner.unmount();
});

test('after a change that may have been made, what is shown is asked for again before the overlay goes', async () => {
  let balance = 100;
  const show = jest.fn((_entry: ToastEntry) => {});
  setToastHost({ show });
  const service = async (): Promise<ChaparResult<number>> => {
    // The change takes effect although its response is lost. The query has loaded 100 before, so
    // finding 40 right after the await proves that the refetch ended before the request resolved.
    balance = 40;
    return { success: false, noReply: 'nothing', mayBeDone: true };
  };
  const owner = renderHook(() => ({
    shown: useQuery({ queryKey: ['fund'], queryFn: async () => balance }).data,
    ...usePostRequest({ service }),
  }));
  await owner.draw();
  await owner.run(async () => {
    await owner.current().onSendPostRequest();
    expect(queryClient.getQueryData(['fund'])).toBe(40);
  });
  const text1 = expect.stringContaining('شاید درخواست شما انجام شده باشد');
  // Comparing the whole list of calls also proves that `noReply` adds no second toast to the
  // warning.
  expect(show.mock.calls).toEqual([[expect.objectContaining({ text1, mustStay: true })]]);
  expect(isOverlayUp()).toBe(false);
  await owner.unmount();
});

test('the overlay stays until the slowest request has ended', async () => {
  let answer = (_result: ChaparResult<number>) => {};
  // `answer` does nothing until this has been called, so the test starts the slow request before
  // it answers.
  const slow = () =>
    new Promise<ChaparResult<number>>((resolve) => {
      answer = resolve;
    });
  const quick = async (): Promise<ChaparResult<number>> => ({ success: true, data: 1 });
  const owner = renderHook(() => ({
    slow: usePostRequest({ service: slow }),
    quick: useService({ serviceFn: quick }),
  }));
  await owner.draw();
  await owner.run(async () => {
    const waiting = owner.current().slow.onSendPostRequest();
    await owner.current().quick.request();
    // The quick request has ended, but must not take the overlay away from the slow one.
    expect(isOverlayUp()).toBe(true);
    answer({ success: false, message: 'No' });
    await waiting;
    expect(isOverlayUp()).toBe(false);
  });
  await owner.unmount();
});

test('an accepted request hands the overlay to the next screen, though not for ever', async () => {
  const service = jest.fn(async (): Promise<ChaparResult<number>> => ({ success: false }));
  const owner = renderHook(() => usePostRequest({ service, continuousLoading: true }));
  await owner.draw();
  await owner.run(async () => {
    await owner.current().onSendPostRequest();
    expect(isOverlayUp()).toBe(false);
    jest.useFakeTimers();
    service.mockResolvedValue({ success: true });
    void owner.current().onSendPostRequest();
    await jest.advanceTimersByTimeAsync(100);
    expect(isOverlayUp()).toBe(true);
    // The request was accepted within the first 100 ms, and no next screen takes the overlay over.
    // At 10.1 s it must be gone by itself.
    await jest.advanceTimersByTimeAsync(10_000);
    expect(isOverlayUp()).toBe(false);
    jest.useRealTimers();
  });
  await owner.unmount();
});

// In the fourth URL the part after `#` is cut off first, which leaves 1 and 2, and the last one
// counts. An empty cursor becomes undefined and so ends the list instead of requesting a page.
test.each([
  [undefined, undefined],
  ['https://a.b/c?page_size=30', undefined],
  ['https://a.b/c?page_size=30&cursor=OTk%3D&x=1', 'OTk%3D'],
  ['https://a.b/c?cursor=1&cursor=2#&cursor=3', '2'],
  ['https://a.b/c?cursor=', undefined],
])('the cursor in %p', (url, cursor) => {
  expect(extractCursorFromURL(url)).toBe(cursor);
});

test('a list follows its cursors, and asks again for a page that failed', async () => {
  const pages: Record<string, CursorPagedList<number>> = {
    first: { dataList: [1, 2], pagination: { next: 'https://a.b/?cursor=second' } },
    second: { dataList: [3], pagination: { next: null } },
  };
  let isLineDown = false;
  const queryFn = jest.fn(
    async ({
      pageParam = 'first',
    }: {
      pageParam?: string;
    }): Promise<ChaparResult<CursorPagedList<number>>> =>
      isLineDown ? { success: false } : { success: true, data: pages[pageParam] },
  );
  const owner = renderHook(() =>
    useChaparCursorPagination({ queryKey: ['history'], queryFn, select: (row) => row * 10 }),
  );
  await owner.draw();

  isLineDown = true;
  await owner.run(() => owner.current().onFetchMore());
  // The failed page was rejected, not cached, so the first page and its cursor remain and the next
  // call can ask for the same page.
  expect(owner.current()).toMatchObject({ list: [10, 20], hasNextPage: true, isError: true });

  isLineDown = false;
  await owner.run(() => owner.current().onFetchMore());
  expect(owner.current()).toMatchObject({ list: [10, 20, 30], hasNextPage: false });

  await owner.run(() => owner.current().onFetchMore());
  // The first page, the failed second one and its repetition make three; the last call sends
  // nothing, because `next` is null.
  expect(queryFn).toHaveBeenCalledTimes(3);
  await owner.unmount();
});
