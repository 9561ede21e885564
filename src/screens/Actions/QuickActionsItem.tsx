/*
 * Draws the cells from which the quick action grids are built: tiles, free slots, the edit button
 * and loading placeholders. They share one cell size, so any of them can take the place of another
 * without moving the rest. A tile reads the edit mode from the context and, depending on it,
 * either toggles its action as a favourite or opens its target.
 */
import type { ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { QuickActionEnum } from '#/constants/enums';
import { IMAGE_SRC } from '#/constants/images';
import type { QuickActionItem } from '#/constants/quickActions';
import { useIsLoggedIn } from '#/data/person/useIsLoggedIn';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useText } from '#/data/ui/useText';
import { useIsNarrow } from '#/data/ui/window';
import { SvImage, SvPressable, SvShimmer, SvText, SvView } from '#/kit';
import { useQuickActionsContext } from './QuickActionsProvider';
import { useQuickActionPress } from './useQuickActionPress';

const { EDIT, FAV_ACTION, NOT_FAV_ACTION } = IMAGE_SRC.QUICK_ACTIONS;

/**
 * Four cells and three gaps fit in a row: 4 × 23% + 3 × 2.6% = 99.8%. A wider cell or column gap
 * would push the fourth one to the next row.
 */
const CELL: ViewStyle = {
  width: '23%',
  height: 70,
  alignItems: 'center',
  justifyContent: 'center',
  gap: 4,
  borderRadius: 4,
};

/** Aligned to the top, so that the icons of a row line up even if a label wraps. */
const TILE: ViewStyle = { justifyContent: 'flex-start', paddingTop: 4, gap: 0 };

/** Fits two words such as "Cross Margin" on one line. */
const NARROW_LABEL: TextStyle = { fontSize: 11, width: 74, maxWidth: 74 };
const WIDE_LABEL: TextStyle = { maxWidth: 78 };
/** Keeps the label inside the dashed border. */
const FRAMED_LABEL: TextStyle = { width: '96%' };

/**
 * A hook because the border colour comes from the theme, so callers must call it unconditionally.
 */
const useDashedStyle = (): ViewStyle => {
  const { colors } = useAppTheme();
  return { borderWidth: 1, borderStyle: 'dashed', borderColor: colors.iconMain };
};

const useFreePlaceStyle = (): ViewStyle => ({
  ...useDashedStyle(),
  backgroundColor: useAppTheme().colors.primary50,
});

type QuickActionsItemProps = { item: QuickActionItem; isMain?: boolean };

/**
 * In edit mode the same action can be on the screen twice, as a favourite and in its group. Both
 * tiles read `favActions`, so a tap on either one updates both.
 */
export const QuickActionsItem = ({ item, isMain = false }: QuickActionsItemProps) => {
  // The cast allows a key that is known only at run time, since `item.text` differs from tile to
  // tile.
  const text = useText({ namespace: 'home' }) as (key: string) => string;
  const { colors } = useAppTheme();
  const { editMode, favActions, onToggleAction } = useQuickActionsContext();
  const open = useQuickActionPress();
  const placeStyle = useFreePlaceStyle();
  const label = text(item.text);
  // Frames the favourites while they are edited. Tiles in the groups get the check icon but no
  // frame.
  const isFramed = editMode && isMain;
  /** A label on one line shrinks to fit instead of wrapping. */
  const isOneLine = isFramed || !label.includes(' ');
  const isNarrow = useIsNarrow();
  // Items carry a name while the favourites are stored as enum values, so the name is translated
  // before the lookup.
  const isFavorite = favActions.includes(QuickActionEnum[item.name]);

  // For assistive technology a tile is a button that opens something, or in edit mode a checkbox
  // with its state. `aria-checked` stays undefined outside edit mode, where it would have no
  // meaning.
  return (
    <SvPressable
      touchable
      testID={`action-${item.name}`}
      role={editMode ? 'checkbox' : 'button'}
      aria-checked={editMode ? isFavorite : undefined}
      onPress={() => (editMode ? onToggleAction(item.name) : open(item))}
      style={[CELL, TILE, isFramed && [placeStyle, { paddingTop: 0 }]]}
    >
      <SvImage
        source={item.icon}
        size={32}
        tintColor={editMode ? colors.iconSecondary : colors.iconMain}
      />
      <SvText
        variant="caption-regular"
        color="textTitle"
        textAlign="center"
        fitView={isOneLine}
        numberOfLines={isOneLine ? 1 : 2}
        style={[isNarrow ? NARROW_LABEL : WIDE_LABEL, isFramed && FRAMED_LABEL]}
      >
        {label}
      </SvText>
      {editMode ? (
        <SvImage
          source={isFavorite ? FAV_ACTION : NOT_FAV_ACTION}
          size={16}
          tintColor={isFavorite ? colors.iconMain : colors.iconSecondary}
          style={{ position: 'absolute', top: 4, end: 4 }}
        />
      ) : null}
    </SvPressable>
  );
};

/** "edit" marks a free slot for a favourite. "empty" is invisible and only fills the grid. */
export const QuickActionsEmptySlot = ({ mode = 'empty' }: { mode?: 'edit' | 'empty' }) => {
  const placeStyle = useFreePlaceStyle();
  // In "empty" mode the style entry is `false`, which React Native ignores; the cell still takes
  // up its width and height.
  return <SvView aria-hidden style={[CELL, mode === 'edit' && placeStyle]} />;
};

export const QuickActionsEditButton = () => {
  const text = useText();
  const { colors } = useAppTheme();
  const isLoggedIn = useIsLoggedIn();
  const dashedStyle = useDashedStyle();
  const { editMode, onEditActions } = useQuickActionsContext();
  // An empty slot keeps the cell occupied. In edit mode the 7 favourite places and this slot make
  // 8 cells, two full rows.
  if (editMode || !isLoggedIn) return <QuickActionsEmptySlot />;
  return (
    <SvPressable touchable onPress={onEditActions} style={[CELL, dashedStyle]}>
      <SvImage source={EDIT} size={20} tintColor={colors.iconMain} />
      <SvText variant="caption-regular" color="textMain">
        {text('buttons.edit')}
      </SvText>
    </SvPressable>
  );
};

export const QuickActionsCells = ({
  children,
  style,
}: {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}) => (
  <SvView style={[{ flexDirection: 'row', flexWrap: 'wrap', rowGap: 8, columnGap: '2.6%' }, style]}>
    {children}
  </SvView>
);

/**
 * Eight placeholders make two rows of four, the same height as a padded group, so a group doesn't
 * jump when its tiles replace them.
 */
export const QuickActionsLoader = () => (
  <QuickActionsCells>
    {Array.from({ length: 8 }, (_, index) => (
      <SvView key={index} style={CELL}>
        <SvShimmer variant="rounded" width={32} height={32} />
        <SvShimmer width={50} height={10} />
      </SvView>
    ))}
  </QuickActionsCells>
);
