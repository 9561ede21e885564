/*
 * Shows an anchor that opens a popover with a list of choices. One open state drives the popover
 * as well as the arrow and the expanded flag of the anchor, and the popover gets a ref to the
 * anchor's view. Choosing an item reports its value and then closes the menu, while a dismissal of
 * the popover just closes it.
 */
import { type ReactNode, type Ref, useRef } from 'react';
import type { View } from 'react-native';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { GlobalStyles } from '#/theme/globalStyles';
import type { ColorToken } from '#/theme/tokens';
import { Popover } from './Popover';
import { SvPressable } from './SvPressable';
import { SvView } from './SvView';
import { TurningArrow } from './TurningArrow';

/**
 * `key` must be unique within a menu because it serves as the React key. `value` goes back to the
 * caller as it is.
 */
export type MenuItem<Value = unknown> = { key: string; value: Value; component: ReactNode };

type MenuAnchorProps = {
  ref?: Ref<View>;
  open: boolean;
  onPress: () => void;
  children?: ReactNode;
};

/**
 * Tells screen readers that a press brings up a menu and whether it is open now. The touch area
 * reaches 10 points above and below the row without taking up space in the layout.
 */
const MenuAnchor = ({ ref, open, onPress, children }: MenuAnchorProps) => (
  <SvPressable
    ref={ref}
    aria-haspopup="menu"
    aria-expanded={open}
    hitSlop={{ top: 10, bottom: 10 }}
    onPress={onPress}
    style={[GlobalStyles.flexRow, GlobalStyles.alignItemsCenter]}
  >
    {children}
    <TurningArrow open={open} size={22} style={{ marginEnd: -4 }} />
  </SvPressable>
);

type SvMenuProps<Value> = {
  anchor?: ReactNode;
  items?: MenuItem<Value>[];
  onChange?: (value: Value) => void;
  background?: ColorToken;
};

/**
 * The comma in `<Value,>` makes TSX read it as a type parameter and not as an opening tag.
 */
export const SvMenu = <Value,>({
  anchor,
  items = [],
  onChange,
  background = 'background',
}: SvMenuProps<Value>) => {
  const { colors } = useAppTheme();
  const { open, onOpen, onClose } = useOpenClose();
  const anchorView = useRef<View>(null);
  return (
    <>
      <MenuAnchor ref={anchorView} open={open} onPress={onOpen}>
        {anchor}
      </MenuAnchor>
      <Popover
        open={open}
        onClose={onClose}
        anchor={anchorView}
        role="menu"
        style={{
          padding: 16,
          backgroundColor: colors[background],
          // On a dark background the shadow alone is invisible.
          borderWidth: 0.5,
          borderColor: colors.border,
          boxShadow: '0 2px 8px rgba(0, 0, 0, 0.25)',
        }}
      >
        <SvView style={[GlobalStyles.flexColStart, GlobalStyles.gp3]}>
          {items.map(({ key, value, component }) => (
            <SvPressable
              key={key}
              role="menuitem"
              hitSlop={{ top: 6, bottom: 6 }}
              onPress={() => {
                // The caller hears of the choice before the menu closes. The menu doesn't know
                // which item is current, so choosing the same one again is reported again.
                onChange?.(value);
                onClose();
              }}
            >
              {component}
            </SvPressable>
          ))}
        </SvView>
      </Popover>
    </>
  );
};
