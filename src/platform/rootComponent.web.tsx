import type { ComponentType } from 'react';
import { AppRegistry, View } from 'react-native';
import { restartApp } from './appControl';
import { isRightToLeft } from './layoutDirection';
import { MAX_APP_WIDTH } from './windowSize.web';

const FRAME = {
  flex: 1,
  width: '100%',
  maxWidth: MAX_APP_WIDTH,
  alignSelf: 'center',
  overflow: 'hidden',
} as const;

const mouse = matchMedia('(any-hover: hover)');

/**
 * Some browsers without a mouse simulate one at the last tap, and elements that appear there would
 * get a hover style.
 */
const dropFalseHover = (event: PointerEvent) => {
  if (event.pointerType === 'mouse' && !mouse.matches) event.stopImmediatePropagation();
};

/**
 * Browsers can restore a page from the back/forward cache, unlocked and with a former user still
 * signed in. So the app restarts, and is hidden until it has.
 */
const startAnewWhenBack = () => {
  window.addEventListener('pagehide', ({ persisted }) => {
    if (persisted) document.documentElement.style.visibility = 'hidden';
  });
  window.addEventListener('pageshow', ({ persisted }) => {
    if (persisted) restartApp();
  });
};

/** `start` and `end` in styles follow the direction only inside a view with a `dir` attribute. */
export const registerRoot = (name: string, Root: ComponentType): void => {
  const Page = () => (
    <View {...{ dir: isRightToLeft() ? 'rtl' : 'ltr' }} style={FRAME}>
      <Root />
    </View>
  );
  window.addEventListener('pointerenter', dropFalseHover, true);
  startAnewWhenBack();
  AppRegistry.registerComponent(name, () => Page);
  AppRegistry.runApplication(name, { rootTag: document.getElementById('root') });
};
