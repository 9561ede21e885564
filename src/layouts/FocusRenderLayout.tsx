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

/** While the screen is not focused, a re-render of the parent doesn't reach the children. */
export const FocusRenderLayout = ({ children, Wrapper }: FocusRenderLayoutProps) => {
  const isFocused = useIsFocused();
  const content = <RenderOnFocus isFocused={isFocused}>{children}</RenderOnFocus>;
  return Wrapper ? <Wrapper isFocused={isFocused}>{content}</Wrapper> : content;
};
