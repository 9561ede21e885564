import { needsRestart } from '#/platform/appControl';
import { Logger } from './logger';

const RETRY_DELAY = 2000;

/**
 * Retries until the code is loaded, because a browser may be offline. Calls `restart` if a new
 * build has replaced the files of this one and a retry has failed too: the old files may still be
 * online, or on another server. Rejects after a failure if the code is no longer wanted.
 */
export const loadPatiently = async <Module>(
  load: () => Promise<Module>,
  restart?: () => void,
  isWanted = () => true,
): Promise<Module> => {
  for (let isRetry = false; ; isRetry = true) {
    try {
      return await load();
    } catch (error) {
      Logger.log({ fileName: 'loadPatiently', log: error, type: 'LOG' });
      if (isRetry && restart && (await needsRestart(error, isWanted))) restart();
      if (!isWanted()) throw error;
      await new Promise((resolve) => setTimeout(resolve, RETRY_DELAY));
    }
  }
};
