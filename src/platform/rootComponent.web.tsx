import type { ComponentType } from 'react';
import { AppRegistry, View } from 'react-native';
import { isRightToLeft } from './layoutDirection';
import { MAX_APP_WIDTH } from './windowSize.web';

const FRAME = {
  flex: 1,
  width: '100%',
  maxWidth: MAX_APP_WIDTH,
  alignSelf: 'center',
  overflow: 'hidden',
} as const;

/** Start and end follow the direction only inside a view that names it. */
export const registerRoot = (name: string, Root: ComponentType): void => {
  const Page = () => (
    <View {...{ dir: isRightToLeft() ? 'rtl' : 'ltr' }} style={FRAME}>
      <Root />
    </View>
  );
  AppRegistry.registerComponent(name, () => Page);
  AppRegistry.runApplication(name, { rootTag: document.getElementById('root') });
};
