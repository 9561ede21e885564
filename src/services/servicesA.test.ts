/** @jest-environment ./src/services/testing/environment.ts */
import { AppChapar } from './app/appChapar';
import { CoreChapar } from './core/coreChapar';
import { testSandboxCalls } from './testing/sandboxCalls';

// Both entries expect a request without a token. `getPairs` names no `returns`, so it states the
// request and leaves the form of the answer open.
testSandboxCalls('margin', {
  getAppInitBannerService: {
    call: () => AppChapar.getAppInitBannerService(),
    sends: 'GET CMS_URL app-banners/init',
    token: 'none',
    returns: { appBanner: { bannerEnable: true, modalEnable: false } },
  },
  getPairs: {
    call: () => CoreChapar.getPairs(),
    sends: 'GET MAIN_API_URL_V2 pairs/',
    token: 'none',
  },
});
