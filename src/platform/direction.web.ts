// Brings what fetches code that is not in the main script.
import 'expo';
import { createKeyValueStore } from './keyValueStore';
import { setRightToLeft } from './layoutDirection';
import { LANGUAGE_KEY, startLanguage } from './startLanguage';

/** Loaded before everything else, so that the first drawing finds its direction. */
const language = startLanguage(createKeyValueStore().getString(LANGUAGE_KEY));

setRightToLeft(language !== 'EN');
document.documentElement.lang = language.toLowerCase();
