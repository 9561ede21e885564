import '#/platform/direction';
import 'react-native-gesture-handler';
import 'react-native-reanimated';
import { keepBootSplash } from '#/platform/bootSplash';
import { registerRoot } from '#/platform/rootComponent';
import { App } from './app/App';
import { AppNameRecord } from './app/appName';

keepBootSplash();
registerRoot(AppNameRecord.name, App);
