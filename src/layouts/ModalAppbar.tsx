/*
 * Draws an `SvAppbar` for modals, with the title at the start and a close button that goes back.
 * Its fixed props follow the spread, so callers can't override them.
 */
import type { ComponentProps } from 'react';
import { SvAppbar } from './SvAppbar';

type ModalAppbarProps = ComponentProps<typeof SvAppbar>;

const TITLE_AT_START = { alignItems: 'flex-start', paddingStart: 16 } as const;

const ModalAppbar = (props: ModalAppbarProps) => (
  <SvAppbar
    {...props}
    withHelp={false}
    actions={[{ icon: 'close', onPress: () => props.navigation.goBack() }]}
    noBack
    isIosModal
    titleStyle={TITLE_AT_START}
  />
);

export default ModalAppbar;

export const generateModalHeader = (props: ModalAppbarProps) => <ModalAppbar {...props} />;
