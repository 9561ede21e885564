import i18n from '#/locales/i18n';
import { openLink } from '#/platform/links';
import { PrefsSlice } from '#/state/prefs';
import { store } from '#/state/store';
import { AppUtils, type SnackbarRequest } from './appUtils';
import { DeviceFunction } from './deviceFunction';
import { setToastHost, type ToastEntry } from './toastHost';

jest.mock('#/platform/links');

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  jest.mocked(openLink).mockReset().mockResolvedValue();
});

it.each([
  ['0912 345-6789', 'tel:+989123456789'],
  ['0044 20 1234', 'tel:+44201234'],
  ['110', 'tel:110'],
  ['12+34', null],
  ['  ', null],
])('dials "%s" as %s', async (phone, url) => {
  await DeviceFunction.callPhone(phone);
  expect(jest.mocked(openLink).mock.calls).toEqual(url ? [[url]] : []);
});

it.each<[request: SnackbarRequest, text: string | undefined, time?: number]>([
  [{ messageKey: 'copied', message: 'other' }, 'Copied!', 4000],
  [{ message: { en: ['One', 'Two'], fa: 'یک' }, visibilityTime: 10_000 }, 'One.\nTwo.', 10_000],
  [{ message: { fa: 'یک' } }, '-', 4000],
  [{}, '', 4000],
  [{ message: "Cannot set property '(index)' of undefined" }, undefined, undefined],
])('shows %p as %p', async (request, text, time) => {
  const entries: ToastEntry[] = [];
  setToastHost({ show: (entry) => entries.push(entry) });
  store.dispatch(PrefsSlice.changeAppLang('EN'));
  await i18n.changeLanguage('EN');
  AppUtils.showSnackbar(request);
  expect(entries[0]?.text1).toBe(text);
  expect(entries[0]?.visibilityTime).toBe(time);
});
