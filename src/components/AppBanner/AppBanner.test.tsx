import { act } from 'react';
import { splashCover } from '#/platform/splashCover';
import type { AppBannerConfig } from '#/services/app/types';
import { AppSlice } from '#/state/app';
import { store } from '#/state/store';
import { renderInApp } from '#/testing/renderInApp';
import { AppBanner } from './AppBanner';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useFocusEffect: (effect: () => void) => jest.requireActual('react').useEffect(effect, [effect]),
}));

test('an announcement is shown at once under the start picture, and moves no page later', async () => {
  const announce = (bannerTitle: string) => {
    const banner = { bannerEnable: true, bannerVersion: 1, bannerTitle } as AppBannerConfig;
    return act(async () => void store.dispatch(AppSlice.setAppBanner(banner)));
  };
  const { page, remove } = await renderInApp(<AppBanner usage="banner" />);
  expect(page.textContent).toBe('');
  await announce('in time');
  expect(page.textContent).toContain('in time');

  splashCover.isUp = false;
  await announce('late');
  expect(page.textContent).toContain('in time');
  await remove();
});
