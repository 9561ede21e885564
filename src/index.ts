// Must be imported first, so that an updated script finds its images and fonts.
import '#/platform/updateModule';
import '#/platform/direction';
import 'react-native-reanimated';
import { PUSH_STREAM_URL } from '#/constants/settings';
import { whenTextsAreIn } from '#/locales/i18n';
import { keepBootSplash } from '#/platform/bootSplash';
import { push } from '#/platform/push';
import { registerRoot } from '#/platform/rootComponent';
import { App } from './app/App';
import { AppNameRecord } from './app/appName';
import { showInBackground } from './app/push/firebaseFunctions';

keepBootSplash();
push.connect(PUSH_STREAM_URL);
// A press on a notification only opens the app.
push.setBackgroundEventHandler(() => {});
push.setBackgroundHandler(showInBackground);
// Runs `App.tsx`, which requests the markets. The bundler runs a module only when it is first used,
// and in browsers that would be after the texts have loaded.
void App;
whenTextsAreIn(() => registerRoot(AppNameRecord.name, App));
