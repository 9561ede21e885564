/*
 * Draws the bar at the top of a screen. The title and the optional children are layers stretched
 * over the bar below the inset, while the back arrow and the actions share the row itself. The
 * title is therefore centred on the whole bar, however wide the buttons are. Its text is the
 * `title` prop, or else one looked up by the route's name.
 */
import { type ComponentProps, type ReactNode, useMemo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useText } from '#/data/ui/useText';
import { useSafeArea } from '#/data/ui/window';
import { SvIconButton, SvText } from '#/kit';
import { osName } from '#/platform/appInfo';
import { APPBAR_HEIGHT, GlobalStyles } from '#/theme/globalStyles';
import { AppbarActions } from './AppbarActions';

export type SvAppbarProps = {
  route: { name: string };
  navigation: { canGoBack: () => boolean; goBack: () => void };
  title?: string;
  noContent?: boolean;
  /**
   * Applied last to the title layer, so it can replace the centring, for example with `alignItems:
   * 'flex-start'`.
   */
  titleStyle?: StyleProp<ViewStyle>;
  /** Called instead of going back. */
  onBack?: () => void;
  /**
   * Has no effect together with `onBack`, which shows the arrow by itself.
   */
  noBack?: boolean;
  actions?: ComponentProps<typeof AppbarActions>['actions'];
  actionsNode?: ReactNode;
  withHelp?: boolean;
  /**
   * Drops the whole `AppbarActions`, including `actionsNode` and the help button.
   */
  noAction?: boolean;
  startSlot?: ReactNode;
  /**
   * Laid over the title, which is still drawn unless `noContent` is set.
   */
  children?: ReactNode;
  /**
   * Can't move or resize the layer of the children, because its position is set after this style.
   */
  containerStyle?: StyleProp<ViewStyle>;
  /** Uses the background colour of the screen instead of the surface colour. */
  transparent?: boolean;
  statusBarHeight?: number;
  isIosModal?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Passed to headers by the navigator; unused. */
  options?: unknown;
  back?: unknown;
};

export const SvAppbar = ({
  route,
  navigation,
  title,
  noContent = false,
  titleStyle,
  onBack,
  noBack = false,
  actions = [],
  actionsNode,
  withHelp = true,
  noAction = false,
  startSlot,
  children,
  containerStyle,
  transparent = false,
  statusBarHeight,
  isIosModal = false,
  style,
}: SvAppbarProps) => {
  const { colors } = useAppTheme();
  const { top } = useSafeArea();
  // The cast admits keys built at run time, which the compiler can't check.
  const t = useText() as (key: string) => string;
  // A route named `MyProfile` looks up `title.myprofile`, so the keys of the texts have to be in
  // lower case.
  const titleKey = `title.${route.name.toLowerCase()}`;
  // A result equal to the key counts as a missing text: the bar then stays blank instead of
  // showing the key.
  const titleText = t(titleKey);

  // biome-ignore lint/correctness/useExhaustiveDependencies: keeps the back arrow while the screen closes
  const canGoBack = useMemo(() => !noBack && navigation.canGoBack(), [noBack]);
  // `??` lets a given height of 0 count. With a top inset of 47, the bar is `APPBAR_HEIGHT + 47`
  // high, but just `APPBAR_HEIGHT` in an iOS modal; on other systems `isIosModal` changes nothing.
  const inset = statusBarHeight ?? (isIosModal && osName === 'ios' ? 0 : top);

  return (
    <View
      style={[
        GlobalStyles.flexRowBetween,
        {
          height: APPBAR_HEIGHT + inset,
          paddingTop: inset,
          paddingHorizontal: 8,
          backgroundColor: transparent ? colors.background : colors.surface,
        },
        style,
      ]}
    >
      {noContent ? null : (
        <View
          pointerEvents="none"
          style={[
            StyleSheet.absoluteFill,
            { top: inset, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 48 },
            titleStyle,
          ]}
        >
          <SvText role="heading" aria-level={1} variant="subtitle1-bold" fitView>
            {title || (titleText === titleKey ? '' : titleText)}
          </SvText>
        </View>
      )}
      {children ? (
        <View
          style={[
            { justifyContent: 'center', paddingHorizontal: 8 },
            containerStyle,
            StyleSheet.absoluteFill,
            { top: inset },
          ]}
        >
          {children}
        </View>
      ) : null}
      <View style={[GlobalStyles.flexRow, GlobalStyles.alignItemsCenter]}>
        {onBack || canGoBack ? (
          <SvIconButton
            icon="navigate_next"
            size={24}
            withDirectionCheck
            hitSlop={12}
            color={colors.iconPrimary}
            onPress={() => (onBack ? onBack() : navigation.goBack())}
            style={{ marginStart: -1 }}
          />
        ) : null}
        {startSlot}
      </View>
      {noAction ? null : (
        <AppbarActions color={colors.iconPrimary} actions={actions} withHelp={withHelp}>
          {actionsNode}
        </AppbarActions>
      )}
    </View>
  );
};
