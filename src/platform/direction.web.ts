// Sets up `import()` for lazily loaded files.
import 'expo';
import { createKeyValueStore } from './keyValueStore';
import { setRightToLeft } from './layoutDirection';
import { LANGUAGE_KEY, startLanguage } from './startLanguage';

const language = startLanguage(createKeyValueStore().getString(LANGUAGE_KEY));

setRightToLeft(language !== 'EN');
// `fonts.web.ts` compares this with 'en' when it is loaded, so it has to be set before then.
document.documentElement.lang = language.toLowerCase();
