/*
 * Binds the native store calls to this app's own `packageId`, so that callers pass at most a store
 * name. `openWebIntent` needs no native module, which makes it the way out when
 * `checkIntentExists` resolves with false.
 */
import { CAFE_BAZAAR_PURE_ROUTE } from '#/constants/env';
import { packageId } from '#/platform/appInfo';
import { PackageOpenerModule } from '#/platform/packageOpener';
import { DeviceFunction } from '#/utils/deviceFunction';

type Store = 'BAZAAR';

/** Opens this app's page in the app store. */
export const PackageOpener = {
  bundleId: packageId,
  openPackageIntent: (store: Store = 'BAZAAR') =>
    PackageOpenerModule.open(store, packageId, CAFE_BAZAAR_PURE_ROUTE),
  updateIntent: (store: Store = 'BAZAAR') => PackageOpenerModule.update(store, packageId),
  checkIntentExists: (store: Store = 'BAZAAR') => PackageOpenerModule.exists(store),
  openWebIntent: () => DeviceFunction.openLink(`${CAFE_BAZAAR_PURE_ROUTE}/app/${packageId}`),
};
