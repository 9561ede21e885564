/*
 * Asks the update server, under the base URL key `CODE_PUSH`, for new versions of the app. Each
 * reply passes through a DTO from `transformers`, so callers don't handle the server's field names
 * for the update itself.
 */
import { chapar } from '#/services/chapar/chapar';
import { CHECK_UPDATE_EP, GET_VERSION_EP } from './endpoints';
import { getLatestVersionDTO, getVersionDTO } from './transformers';
import type { UpdateCheck } from './types';

export const CodePushChapar = {
  getLatestVersion: ({ platform, jsVersion, nativeVersion, sId }: UpdateCheck) =>
    chapar.sendChapar(
      {
        url: CHECK_UPDATE_EP,
        queries: { platform, js_version: jsVersion, native_version: nativeVersion, sid: sId },
      },
      { method: 'get', baseUrlType: 'CODE_PUSH', dto: getLatestVersionDTO },
    ),

  getVersion: () =>
    chapar.sendChapar(GET_VERSION_EP, {
      method: 'get',
      baseUrlType: 'CODE_PUSH',
      dto: getVersionDTO,
    }),
};
