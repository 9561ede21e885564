import { SharedPrefModule } from '#/platform/sharedPrefs';
import { Logger } from '#/utils/logger';

/**
 * Android's shared preferences, where an earlier native version kept its settings. The native side
 * reads some of them.
 */
export const SharedPrefs = {
  getAll: () => SharedPrefModule.getAll(),
  getItem: async (key: string) => (await SharedPrefModule.getItem(key)) || null,
  async setItem(key: string, value: string) {
    if (!SharedPrefModule.available) return;
    try {
      await SharedPrefModule.setItem(key, value);
    } catch (error) {
      Logger.log({ fileName: 'SharedPrefs', description: 'setItem', log: error });
    }
  },
};
