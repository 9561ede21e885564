/*
 * Builds a header for the pin screen whose one action, a close icon, goes back.
 */
import type { ComponentProps } from 'react';
import { SvAppbar } from '#/layouts';

type HeaderProps = ComponentProps<typeof SvAppbar>;

/**
 * The fixed props follow the spread, so a caller can't override them.
 */
export const generatePinCodeHeader = (props: HeaderProps) => (
  <SvAppbar
    {...props}
    noBack
    noContent
    withHelp={false}
    actions={[{ icon: 'close', onPress: () => props.navigation.goBack() }]}
  />
);
