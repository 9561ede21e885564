import { useIsFocused } from '@react-navigation/native';
import { type ComponentType, memo, type ReactNode } from 'react';

type RenderOnFocusProps = { isFocused: boolean; children?: ReactNode };

const RenderOnFocus = memo(
  ({ children }: RenderOnFocusProps) => children,
  (_shown, next) => !next.isFocused,
);

type FocusRenderLayoutProps = {
  children?: ReactNode;
  Wrapper?: ComponentType<{ isFocused: boolean; children?: ReactNode }>;
};

/** Its children don't re-render while the screen is not focused, and catch up when it is again. */
export const FocusRenderLayout = ({ children, Wrapper }: FocusRenderLayoutProps) => {
  const isFocused = useIsFocused();
  const content = <RenderOnFocus isFocused={isFocused}>{children}</RenderOnFocus>;
  return Wrapper ? <Wrapper isFocused={isFocused}>{content}</Wrapper> : content;
};
