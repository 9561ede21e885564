/*
 * Keeps an error thrown while a screen renders from taking down the rest of the app. React calls
 * `getDerivedStateFromError` to set the flag, `render` then shows the fallback instead of the
 * children, and `componentDidCatch` logs the error. Retry clears the flag, which mounts the
 * children anew.
 */
import { Component, type PropsWithChildren, type ReactNode } from 'react';
import { View } from 'react-native';
import { useText } from '#/data/ui/useText';
import { SvButton2 } from '#/kit/SvButton2';
import { SvText } from '#/kit/SvText';
import { GlobalStyles } from '#/theme/globalStyles';
import { Logger } from '#/utils/logger';

const FailedScreen = ({ onRetry }: { onRetry: () => void }) => {
  const text = useText();
  return (
    <View
      role="alert"
      style={[GlobalStyles.flex1, GlobalStyles.center, GlobalStyles.p4, { gap: 16 }]}
    >
      <SvText variant="body1-regular" color="textSecondary" textAlign="center">
        {text('screenFailed')}
      </SvText>
      <SvButton2 variant="outlined" size="sm" icon="refresh" withPaddingX onPress={onRetry}>
        {text('buttons.retry')}
      </SvButton2>
    </View>
  );
};

type ScreenBoundaryProps = PropsWithChildren<{ fallback?: ReactNode }>;

/** An error during rendering replaces only its own screen, where the user can try again. */
export class ScreenBoundary extends Component<ScreenBoundaryProps, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  /**
   * Runs during rendering, so it has to stay free of side effects; logging waits for
   * `componentDidCatch`.
   */
  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override componentDidCatch(error: Error) {
    Logger.log({ fileName: 'ScreenBoundary', log: error });
  }

  override render() {
    const { children, fallback } = this.props;
    if (!this.state.hasFailed) return children;
    // Only `FailedScreen` gets a way to reset the flag: a custom `fallback` stays until the
    // boundary itself is mounted again. If the children throw again after a retry, the flag is set
    // once more.
    return fallback ?? <FailedScreen onRetry={() => this.setState({ hasFailed: false })} />;
  }
}

/** `screenLayout` for navigators: gives each screen an error boundary of its own. */
export const screenWithErrorBoundary = ({ children }: { children: ReactNode }) => (
  <ScreenBoundary>{children}</ScreenBoundary>
);
