import { memo, type ReactNode } from 'react';
import { SvText } from '#/kit';
import type { SvTextProps } from '#/kit/SvText';
import { useAppSelector } from '#/state/hooks';
import { PrefsSelectors } from '#/state/prefs';

const HIDDEN = '*****';

type PrivateTextProps = Omit<SvTextProps, 'children'> & {
  children?: ReactNode;
  /** The children are views of their own instead of text. */
  isView?: boolean;
};

/** Balances and amounts, which the user can hide from people who look over their shoulder. */
export const PrivateText = memo(({ children, isView, ...textProps }: PrivateTextProps) => {
  const isHidden = useAppSelector(PrefsSelectors.privacyModeSelector);
  if (isView && !isHidden) return children;
  return <SvText {...textProps}>{isHidden ? HIDDEN : children}</SvText>;
});
