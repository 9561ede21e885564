/**
 * Browsers need no root view for gestures, so the gesture library can load with the first screen
 * that uses it.
 */
export { View as GestureRoot } from 'react-native';
