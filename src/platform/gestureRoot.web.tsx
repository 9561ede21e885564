/** In browsers gestures need no root, so the library can come with the first screen that uses it. */
export { View as GestureRoot } from 'react-native';
