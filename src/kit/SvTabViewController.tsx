import { ScrollView, type StyleProp, type ViewStyle } from 'react-native';
import { GlobalStyles } from '#/theme/globalStyles';
import { TAB_STRIP, TabButton } from './TabButton';

type SvTabViewControllerProps = {
  tabs: { path: string; title: string }[];
  value?: string;
  onChange?: (path: string) => void;
  color?: string;
  tabStyle?: StyleProp<ViewStyle>;
  tabsContainerStyle?: StyleProp<ViewStyle>;
};

export const SvTabViewController = ({
  tabs,
  value,
  onChange,
  color = 'primary',
  tabStyle,
  tabsContainerStyle,
}: SvTabViewControllerProps) => (
  <ScrollView
    horizontal
    role="tablist"
    bounces={false}
    showsHorizontalScrollIndicator={false}
    keyboardShouldPersistTaps="handled"
    style={[TAB_STRIP, { flexGrow: 0 }]}
    contentContainerStyle={[GlobalStyles.gp1, tabsContainerStyle]}
  >
    {tabs.map(({ path, title }) => (
      <TabButton
        key={path}
        title={title}
        active={path === value}
        color={color}
        style={tabStyle}
        onPress={() => onChange?.(path)}
      />
    ))}
  </ScrollView>
);
