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

/** Without a mouse some browsers leave one at the last tap: what comes under it must not look pressed. */
const dropFalseHover = (event: PointerEvent) => {
  if (event.pointerType === 'mouse' && !mouse.matches) event.stopImmediatePropagation();
};

/**
 * Browsers keep a page that was left and show it again as it was: unlocked, with whoever was signed in
 * then. It starts anew, and is out of sight until it does.
 */
const startAnewWhenBack = () => {
  window.addEventListener('pagehide', ({ persisted }) => {
    if (persisted) document.documentElement.style.visibility = 'hidden';
  });
  window.addEventListener('pageshow', ({ persisted }) => {
    if (persisted) restartApp();
  });
};

/** Start and end follow the direction only inside a view that names it. */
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
