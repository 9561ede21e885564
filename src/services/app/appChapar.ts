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

  /** The device's public IP address and country, from a third-party service. */
  getVPNDataService: () =>
    chapar.sendChapar<IpLocation>({ url: '' }, { method: 'get', baseUrlType: 'GET_LOCATION' }),
};
