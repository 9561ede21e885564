import { memo, type ReactNode } from 'react';
import { SvText } from '#/kit';
import type { SvTextProps } from '#/kit/SvText';
import { useAppSelector } from '#/state/hooks';
import { PrefsSelectors } from '#/state/prefs';

const HIDDEN = '*****';

type PrivateTextProps = Omit<SvTextProps, 'children'> & {
  children?: ReactNode;
  /** Set if the children are views instead of text. */
  isView?: boolean;
};

/** Text for balances and amounts, which is masked in privacy mode. */
export const PrivateText = memo(({ children, isView, ...textProps }: PrivateTextProps) => {
  const isHidden = useAppSelector(PrefsSelectors.privacyModeSelector);
  if (isView && !isHidden) return children;
  return <SvText {...textProps}>{isHidden ? HIDDEN : children}</SvText>;
});
