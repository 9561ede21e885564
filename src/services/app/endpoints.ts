/**
 * The path, below the CMS address, from which `AppChapar` loads the banners.
 */
export const GET_INIT_BANNER_EP = 'app-banners/init';
