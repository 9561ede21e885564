/*
 * Shows whether a market is a favourite and toggles that on press, either as a bare star or as an
 * action button with a title. The state comes from the store and the press only dispatches an
 * action, so the component keeps no copy of its own. Guests get nothing.
 */
import { memo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { usePairNameText } from '#/data/markets/pairs';
import { useIsLoggedIn } from '#/data/person/useIsLoggedIn';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useText } from '#/data/ui/useText';
import { SvActionButton, SvIconButton } from '#/kit';
import type { SvIconButtonProps } from '#/kit/SvIconButton';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { PrefsSelectors } from '#/state/prefs';
import { UserActions } from '#/state/userActions';
import type { ColorToken } from '#/theme/tokens';

type FavIconProps = {
  pairId: number;
  variant?: 'icon' | 'action';
  size?: number;
  /** Colour of the star if the market is not a favourite. */
  defaultColor?: ColorToken;
  /**
   * Spread last on the star, so these values replace the ones set here, including `onPress`. The
   * `action` variant ignores them, as it does `size`, `defaultColor` and `style`.
   */
  iconProps?: Partial<SvIconButtonProps>;
  style?: StyleProp<ViewStyle>;
};

/** Adds a market to the favourites or removes it. Only rendered for signed-in users. */
export const FavIcon = memo(
  ({
    pairId,
    variant = 'icon',
    size = 18,
    defaultColor = 'iconDisabled',
    iconProps,
    style,
  }: FavIconProps) => {
    const text = useText();
    const { colors } = useAppTheme();
    const dispatch = useAppDispatch();
    const isLoggedIn = useIsLoggedIn();
    // The lookup for this pair happens inside the selector, so a change to another favourite does
    // not render this star again.
    const isFavourite = useAppSelector((state) =>
      PrefsSelectors.isFavMarketSelector(state)(pairId),
    );
    const market = usePairNameText(pairId);
    // This return must stay below the hooks, which have to run in the same order on every render,
    // also when the user signs in or out.
    if (!isLoggedIn) return null;

    // Waits for the next animation frame, so that the press handler returns before the action
    // starts.
    const toggle = () =>
      requestAnimationFrame(() => void dispatch(UserActions.toggleFavoriteMarketAction(pairId)));

    return variant === 'icon' ? (
      <SvIconButton
        icon="grade_Fill"
        role="switch"
        aria-label={`${text('favorites')}: ${market}`}
        aria-checked={isFavourite}
        variant="outlined"
        size={size}
        hitSlop={10}
        color={colors[isFavourite ? 'iconMain2' : defaultColor]}
        style={style}
        onPress={toggle}
        {...iconProps}
      />
    ) : (
      <SvActionButton
        title={text('favorites')}
        icon={isFavourite ? 'grade_Fill' : 'grade'}
        color={colors[isFavourite ? 'iconMain2' : 'iconPrimary']}
        onPress={toggle}
      />
    );
  },
);
