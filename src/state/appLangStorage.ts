/*
 * Keeps the app language under one key in two stores: a write goes to both SharedPrefs and MMKV,
 * while a read asks MMKV alone.
 */
import { type AppLang, LOCAL_STORAGE_KEYS } from '#/constants/keys';
import { SharedPrefs } from './sharedPrefs';
import { AbstractKeyValueStorage, MMKVStorage } from './storages';

class AppLangStorageModel extends AbstractKeyValueStorage<AppLang> {
  protected storageName = LOCAL_STORAGE_KEYS.APP_LANG;

  write(lang: AppLang) {
    // The result is discarded, so `write` returns without waiting for this copy.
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
