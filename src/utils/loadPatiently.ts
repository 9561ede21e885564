import { Logger } from './logger';

const RETRY_DELAY = 2000;

/** A browser fetches the code over the line, which may be down just now. */
export const loadPatiently = async <Module>(load: () => Promise<Module>): Promise<Module> => {
  for (;;) {
    try {
      return await load();
    } catch (error) {
      Logger.log({ fileName: 'loadPatiently', log: error, type: 'LOG' });
      await new Promise((resolve) => setTimeout(resolve, RETRY_DELAY));
    }
  }
};
