/**
 * Describes the banners twice, as the server sends them and as the app uses them, and the answer
 * about the device's location. The banner fields are optional in both forms, because the
 * conversion fills no gaps.
 */
export interface ServerAppBanner {
  banner_enable?: boolean;
  banner_version?: number | string;
  banner_internal_link?: string;
  banner_twa_link?: string;
  banner_title?: string;
  modal_enable?: boolean;
  modal_version?: number | string;
  modal_internal_link?: string;
  modal_twa_link?: string;
  modal_image?: string;
  modal_title?: string;
}

export interface AppBannerConfig {
  bannerEnable?: boolean;
  bannerVersion?: number | string;
  bannerInternal?: string;
  bannerLink?: string;
  bannerTitle?: string;
  modalEnable?: boolean;
  modalVersion?: number | string;
  modalInternal?: string;
  modalLink?: string;
  modalImage?: string;
  modalTitle?: string;
}

export interface IpLocation {
  ip: string;
  country: string;
}
