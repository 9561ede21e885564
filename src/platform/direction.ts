import { restartApp } from './appControl';
import { createKeyValueStore } from './keyValueStore';
import { setRightToLeft } from './layoutDirection';
import { LANGUAGE_KEY, RESTART_MARK_KEY, startLanguage } from './startLanguage';

/**
 * Loaded before everything else. A phone takes a new direction over with the next start, so a first
 * run in the other direction starts again once; the mark keeps a phone that refuses from looping.
 */
const storage = createKeyValueStore();
const language = startLanguage(storage.getString(LANGUAGE_KEY));

if (!setRightToLeft(language !== 'EN')) {
  storage.remove(RESTART_MARK_KEY);
} else if (storage.getString(RESTART_MARK_KEY) !== language) {
  storage.set(RESTART_MARK_KEY, language);
  restartApp();
}
