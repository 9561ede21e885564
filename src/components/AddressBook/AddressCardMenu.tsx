/*
 * A button that opens a small menu next to itself. The type of the address decides which actions
 * are listed, and a press on one closes the menu and reports the action to the parent, which does
 * the actual work.
 */
import { useRef } from 'react';
import type { View } from 'react-native';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';
import { SvDivider, SvIconButton, SvPressable, SvText } from '#/kit';
import { Popover } from '#/kit/Popover';
import { AddressTypeEnum } from '#/services/withdraw/types';
import { GlobalStyles } from '#/theme/globalStyles';

type AddressAction = 'convert' | 'delete';

type AddressCardMenuProps = {
  type: AddressTypeEnum;
  onSelect: (action: AddressAction) => void;
};

/**
 * `as const` keeps each action a literal, as `onSelect` requires; otherwise it would widen to
 * `string`.
 */
const SAFE_ACTIONS = [{ action: 'delete', text: 'addresses.delete' }] as const;
const FAVORITE_ACTIONS = [
  { action: 'convert', text: 'addresses.convertToWhiteAddress' },
  ...SAFE_ACTIONS,
] as const;

export const AddressCardMenu = ({ type, onSelect }: AddressCardMenuProps) => {
  const text = useText({ namespace: 'addresses' });
  const { colors } = useAppTheme();
  const { open, onOpen, onClose } = useOpenClose();
  // Gives the popover the button to position itself by.
  const anchor = useRef<View>(null);
  // A type other than favorite, even an unknown one, only gets the deletion.
  const actions = type === AddressTypeEnum.FAVORITE ? FAVORITE_ACTIONS : SAFE_ACTIONS;
  // A divider is drawn above each action but the first, so a menu with one action has none and a
  // menu with two has one.
  return (
    <>
      <SvIconButton
        ref={anchor}
        icon="more_vert"
        size={18}
        edge="end"
        hitSlop={10}
        aria-haspopup="menu"
        aria-expanded={open}
        onPress={onOpen}
      />
      <Popover
        open={open}
        onClose={onClose}
        anchor={anchor}
        role="menu"
        style={{
          paddingHorizontal: 16,
          backgroundColor: colors.backgroundSurface,
          borderWidth: 0.5,
          borderColor: colors.border,
          boxShadow: '0 2px 8px rgba(0, 0, 0, 0.25)',
        }}
      >
        {actions.map(({ action, text: name }, index) => (
          <SvPressable
            key={action}
            role="menuitem"
            onPress={() => {
              // Closes first, because the card answers either action by opening a dialog, which
              // shouldn't compete with an open menu.
              onClose();
              onSelect(action);
            }}
          >
            {index > 0 ? <SvDivider /> : null}
            <SvText style={GlobalStyles.py3}>{text(name)}</SvText>
          </SvPressable>
        ))}
      </Popover>
    </>
  );
};
