import { restartApp } from './appControl';
import { createKeyValueStore } from './keyValueStore';
import { setRightToLeft } from './layoutDirection';
import { LANGUAGE_KEY, RESTART_MARK_KEY, startLanguage } from './startLanguage';

const storage = createKeyValueStore();
const language = startLanguage(storage.getString(LANGUAGE_KEY));

// Phones apply a new direction only after a restart. The stored mark prevents endless restarts on
// phones that never apply it.
if (!setRightToLeft(language !== 'EN')) {
  storage.remove(RESTART_MARK_KEY);
} else if (storage.getString(RESTART_MARK_KEY) !== language) {
  storage.set(RESTART_MARK_KEY, language);
  restartApp();
}
