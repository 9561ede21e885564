/*
 * Checks through the real store that the banner appears with the first settings and then keeps its
 * text when new ones arrive.
 */
import { act } from 'react';
import type { AppBannerConfig } from '#/services/app/types';
import { AppSlice } from '#/state/app';
import { store } from '#/state/store';
import { renderInApp } from '#/testing/renderInApp';
import { AppBanner } from './AppBanner';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  // Runs the focus effect as a plain effect: once after mounting, then only if the callback
  // changes. New settings alone must not trigger it.
  useFocusEffect: (effect: () => void) => jest.requireActual('react').useEffect(effect, [effect]),
}));

test('the first announcement is shown when it arrives, and a later one moves no page', async () => {
  const announce = (bannerTitle: string) => {
    // Version 1 is above the default seen version 0, so the banner counts as new.
    const banner = { bannerEnable: true, bannerVersion: 1, bannerTitle } as AppBannerConfig;
    return act(async () => void store.dispatch(AppSlice.setAppBanner(banner)));
  };
  const { page, remove } = await renderInApp(<AppBanner usage="banner" />);
  expect(page.textContent).toBe('');
  await announce('first');
  expect(page.textContent).toContain('first');

  await announce('second');
  expect(page.textContent).toContain('first');
  await remove();
});
