/*
 * Renames the fields of the server's banner answer for the app and groups them under `appBanner`.
 * Values pass through unchanged and no defaults are added, so a missing field stays `undefined`.
 */
import type { AppBannerConfig, ServerAppBanner } from './types';

export const getAppBannerDTO = (payload: ServerAppBanner): { appBanner: AppBannerConfig } => ({
  appBanner: {
    bannerEnable: payload.banner_enable,
    bannerVersion: payload.banner_version,
    bannerInternal: payload.banner_internal_link,
    bannerLink: payload.banner_twa_link,
    bannerTitle: payload.banner_title,
    modalEnable: payload.modal_enable,
    modalVersion: payload.modal_version,
    modalInternal: payload.modal_internal_link,
    modalLink: payload.modal_twa_link,
    modalImage: payload.modal_image,
    modalTitle: payload.modal_title,
  },
});
