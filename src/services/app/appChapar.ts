import { chapar } from '../chapar/chapar';
import { GET_INIT_BANNER_EP } from './endpoints';
import { getAppBannerDTO } from './transformers';
import type { IpLocation } from './types';

export const AppChapar = {
  getAppInitBannerService: () =>
    chapar.sendChapar(GET_INIT_BANNER_EP, {
      method: 'get',
      baseUrlType: 'CMS_URL',
      dto: getAppBannerDTO,
    }),

  /** The device's public address and country, as an outside service sees them. */
  getVPNDataService: () =>
    chapar.sendChapar<IpLocation>({ url: '' }, { method: 'get', baseUrlType: 'GET_LOCATION' }),
};
