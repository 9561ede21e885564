/*
 * Renders the paginated list against small scripted services and compares the pages requested with
 * the rows listed. The first tests cover growing, failures and refetches that collide with a
 * request for the next page; the last two change the rows between requests, so that page borders
 * move. Each test has its own query key, because hooks with the same key share one list.
 */
import { act } from 'react';
import type { ChaparResult, PagedList } from '#/services/chapar/types';
import { renderHook } from '#/testing/renderHook';
import { useChaparPagination } from './useChaparPagination';

/**
 * Makes two full pages and a last one of 5 rows.
 */
const TOTAL = 65;

/** A service with 65 numbers in pages of 30, whose requests fail while `isDown` is set. */
const createService = () => {
  const asked: number[] = [];
  const service = {
    asked,
    isDown: false,
    queryFn: async ({
      pageParam,
    }: {
      pageParam: number;
    }): Promise<ChaparResult<PagedList<number>>> => {
      // Recorded before the failure check, so failed requests count as well.
      asked.push(pageParam);
      if (service.isDown) return { success: false };
      const start = pageParam * 30;
      // Page 2 starts at 60 and gets min(30, 5) = 5 rows. Past the end the length is negative,
      // which `Array.from` treats as 0.
      const dataList = Array.from({ length: Math.min(30, TOTAL - start) }, (_, i) => start + i);
      return { success: true, data: { dataList, pagination: { count: TOTAL } } };
    },
  };
  return service;
};

test('a list grows to its end, and a page that failed is asked for again', async () => {
  const service = createService();
  const hook = renderHook(() =>
    useChaparPagination({
      queryKey: ['growing'],
      queryFn: service.queryFn,
      select: (row) => `row ${row}`,
    }),
  );
  const fetchMore = () => hook.run(() => hook.current().onFetchMore());
  await hook.draw();
  expect(hook.current()).toMatchObject({ count: TOTAL, hasNextPage: true, isLoading: false });

  service.isDown = true;
  await fetchMore();
  expect(hook.current()).toMatchObject({ hasNextPage: true, isError: true });
  expect(hook.current().list).toHaveLength(30);

  service.isDown = false;
  await fetchMore();
  await fetchMore();
  await fetchMore();
  // Page 1 appears twice because its first request failed. The last of the three calls sends
  // nothing, as 65 rows have reached the count.
  expect(service.asked).toEqual([0, 1, 1, 2]);
  expect(hook.current().hasNextPage).toBe(false);
  expect(hook.current().list).toHaveLength(TOTAL);
  expect(hook.current().list.at(-1)).toBe('row 64');
  await hook.unmount();
});

test('a refetch that replaces the request for the next page asks for that page again', async () => {
  const service = createService();
  const queryFn = async (context: { pageParam: number }) => {
    const page = await service.queryFn(context);
    // Keeps the request for page 1 under way long enough for the refetch to replace it.
    await new Promise((resolve) => setTimeout(resolve, 20));
    return page;
  };
  const hook = renderHook(() => useChaparPagination({ queryKey: ['replaced'], queryFn }));
  await hook.draw();
  await hook.run(() => {
    void hook.current().onFetchMore();
    void hook.current().refetch();
  });
  // The next page is requested after the render that follows the refetch.
  await hook.draw();
  // The replaced request has cached nothing, so the refetch loads page 0 only, and page 1 has to
  // be asked for again after it.
  expect(service.asked).toEqual([0, 1, 0, 1]);
  expect(hook.current().list).toHaveLength(60);
  await hook.unmount();
});

test('the end of a scroll during a refetch requests the next page after it, until it is loaded', async () => {
  const service = createService();
  let respond = () => {};
  const queryFn = async (context: { pageParam: number }) => {
    const page = await service.queryFn(context);
    // Holds back the second request, which is the refetch, until the test calls `respond`.
    if (service.asked.length === 2) await new Promise<void>((resolve) => (respond = resolve));
    return page;
  };
  const hook = renderHook(() => useChaparPagination({ queryKey: ['scrolled'], queryFn }));
  await hook.draw();
  await act(async () => {
    void hook.current().refetch();
    // Gives the refetch time to reach its request; before that, `respond` is still the empty
    // function.
    await new Promise((resolve) => setTimeout(resolve, 20));
  });
  expect(hook.current().isRefetching).toBe(true);
  await hook.run(() => {
    void hook.current().onFetchMore();
    // The refetch has already built its page and still succeeds. Only the request for page 1 that
    // follows it fails.
    service.isDown = true;
    respond();
  });
  await hook.draw();
  expect(service.asked).toEqual([0, 0, 1]);
  expect(hook.current().isError).toBe(true);

  service.isDown = false;
  await hook.run(() => hook.current().refetch());
  await hook.draw();
  // The wish for the next page outlives its failure: this refetch is followed by page 1 without
  // another call of `onFetchMore`.
  expect(service.asked).toEqual([0, 0, 1, 0, 1]);
  expect(hook.current().list).toHaveLength(60);
  await hook.unmount();
});

test('a list that is displayed again requests its first page only', async () => {
  const service = createService();
  const options = { isShown: true };
  const hook = renderHook(() =>
    useChaparPagination({
      queryKey: ['returned to', options.isShown],
      queryFn: service.queryFn,
      enabled: options.isShown,
    }),
  );
  await hook.draw();
  await hook.run(() => hook.current().onFetchMore());
  expect(hook.current().list).toHaveLength(60);
  // `isShown` is part of the query key, so the hook leaves the list of 60 rows, waits on a
  // disabled one and then returns.
  for (const isShown of [false, true]) {
    options.isShown = isShown;
    await hook.draw();
  }
  // An infinite query normally refetches each page it holds, which would add a second 1 here.
  expect(service.asked).toEqual([0, 1, 0]);
  expect(hook.current().list).toHaveLength(30);
  await hook.unmount();
});

test('an empty list that could not be refetched does not look empty while it is requested again', async () => {
  let respond = (_page: ChaparResult<PagedList<number>>) => {};
  const empty = { success: true, data: { dataList: [], pagination: { count: 0 } } };
  const queryFn = jest
    .fn()
    .mockResolvedValueOnce(empty)
    .mockResolvedValueOnce({ success: false })
    .mockReturnValueOnce(new Promise((resolve) => (respond = resolve)));
  const hook = renderHook(() => useChaparPagination({ queryKey: ['empty'], queryFn }));
  await hook.draw();
  expect(hook.current()).toMatchObject({ isPending: false, isLoading: false, isError: false });
  await hook.run(() => hook.current().refetch());
  expect(hook.current()).toMatchObject({ isPending: false, isLoading: false, isError: true });
  await act(async () => {
    void hook.current().refetch();
    await new Promise((resolve) => setTimeout(resolve, 20));
  });
  // The cache still holds the empty page, but after a failed refetch that is no proof of an empty
  // list, so the hook reports loading again.
  expect(hook.current()).toMatchObject({ isPending: true, isLoading: true, isError: false });
  await hook.run(() => respond(empty));
  expect(hook.current()).toMatchObject({ isPending: false, isLoading: false, isError: false });
  await hook.unmount();
});

test('a list that is not enabled waits until it is asked for', async () => {
  const service = createService();
  const hook = renderHook(() =>
    useChaparPagination({ queryKey: ['waiting'], queryFn: service.queryFn, enabled: false }),
  );
  await hook.draw();
  await hook.run(() => hook.current().onFetchMore());
  // Reaching the end of a scroll doesn't start a disabled list; only the `refetch` below does.
  expect(service.asked).toEqual([]);
  await hook.run(() => hook.current().refetch());
  expect(hook.current().list).toHaveLength(30);
  await hook.unmount();
});

test('a row that comes first between two pages neither repeats one nor hides the last', async () => {
  let newest = 60;
  const hook = renderHook(() =>
    useChaparPagination({
      queryKey: ['moving'],
      queryFn: async ({ pageParam }): Promise<ChaparResult<PagedList<{ id: number }>>> => {
        const all = Array.from({ length: newest }, (_, i) => ({ id: newest - i }));
        const dataList = all.slice(pageParam * 30, (pageParam + 1) * 30);
        return { success: true, data: { dataList, pagination: { count: newest } } };
      },
      uniqueBy: 'id',
    }),
  );
  await hook.draw();
  // Page 0 held 60 to 31. Now page 1 holds 31 to 2, and the second 31 is dropped, which leaves 59
  // rows. The first page's count is still 60, so page 2 is requested too and brings row 1.
  newest = 61;
  for (let i = 0; i < 3; i++) await hook.run(() => hook.current().onFetchMore());
  expect(hook.current().list.map(({ id }) => id)).toEqual(
    Array.from({ length: 60 }, (_, i) => 60 - i),
  );
  expect(hook.current().hasNextPage).toBe(false);
  await hook.unmount();
});

test.each([5, 30, 40])(
  '%i rows that leave between two pages hide none of the others',
  async (left) => {
    let rows = Array.from({ length: 100 }, (_, i) => ({ id: i }));
    const hook = renderHook(() =>
      useChaparPagination({
        queryKey: ['leaving', left],
        queryFn: async ({ pageParam }): Promise<ChaparResult<PagedList<{ id: number }>>> => ({
          success: true,
          data: {
            dataList: rows.slice(pageParam * 30, (pageParam + 1) * 30),
            pagination: { count: rows.length },
          },
        }),
        uniqueBy: 'id',
      }),
    );
    await hook.draw();
    await hook.run(() => hook.current().onFetchMore());
    // Rows 0 to 59 are loaded. If 5 leave, page 2 starts at 65, so page 1 is loaded again for 60
    // to 64. If 40 leave, page 2 is empty, and ceil(40 / 30) = 2 pages are loaded again; without
    // them the list would end at 59.
    rows = rows.slice(left);
    for (let i = 0; i < 4; i++) await hook.run(() => hook.current().onFetchMore());
    // The rows that left stay listed until a refetch, and the order shows that moved rows are put
    // before those of the new page.
    expect(hook.current().list.map(({ id }) => id)).toEqual(
      Array.from({ length: 100 }, (_, i) => i),
    );
    expect(hook.current().hasNextPage).toBe(false);
    await hook.unmount();
  },
);
