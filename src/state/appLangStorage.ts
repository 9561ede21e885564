import { type AppLang, LOCAL_STORAGE_KEYS } from '#/constants/keys';
import { SharedPrefModule } from '#/platform/sharedPrefs';
import { Logger } from '#/utils/logger';
import { AbstractKeyValueStorage, MMKVStorage } from './storages';

/** The preferences of the app's former native version, which still reads the language there. */
export const SharedPrefs = {
  async setItem(key: string, value: string) {
    if (!SharedPrefModule.available) return;
    try {
      await SharedPrefModule.setItem(key, value);
    } catch (error) {
      Logger.log({ fileName: 'SharedPrefs', description: 'setItem', log: error });
    }
  },
};

class AppLangStorageModel extends AbstractKeyValueStorage<AppLang> {
  protected storageName = LOCAL_STORAGE_KEYS.APP_LANG;

  write(lang: AppLang) {
    void SharedPrefs.setItem(this.storageName, lang);
    MMKVStorage.setString(this.storageName, lang);
  }

  read() {
    return MMKVStorage.getString(this.storageName) as AppLang | null;
  }

  delete() {
    throw new Error('Method not implemented.');
  }
}

export const AppLangStorage = new AppLangStorageModel();
