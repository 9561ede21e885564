import type * as Sentry from '@sentry/react-native';

export type CrashReportSettings = {
  enabled: boolean;
  dsn: string;
  tracesSampleRate: number;
  enableNative: boolean;
  sendDefaultPii: boolean;
  /**
   * Breadcrumbs that Sentry's native code on iOS adds for each request: they contain the full URL
   * and skip the functions below.
   */
  enableNetworkBreadcrumbs: boolean;
  /**
   * Called with each breadcrumb, report and trace before it is stored or sent, to mask personal
   * data.
   */
  beforeBreadcrumb: <T>(step: T) => T;
  beforeSend: <T>(report: T) => T;
  beforeSendTransaction: <T>(trace: T) => T;
};

export type CrashReportEntry = {
  message: unknown;
  level?: 'error';
  tags?: Record<string, string>;
  user?: { id?: string; username?: string; email?: string } | null;
  extras?: Record<string, unknown>;
};

type Reporter = Pick<typeof Sentry, 'withScope' | 'captureException' | 'captureMessage'>;

/** Uses a separate scope for each report, so that its tags don't appear in later reports. */
export const sendReport = (
  reporter: Reporter,
  { message, level, tags, user, extras }: CrashReportEntry,
): void => {
  reporter.withScope((scope) => {
    if (level) scope.setLevel(level);
    if (tags) scope.setTags(tags);
    if (user) scope.setUser(user);
    if (extras) scope.setExtras(extras);
    if (message instanceof Error) reporter.captureException(message);
    else reporter.captureMessage(String(message));
  });
};
