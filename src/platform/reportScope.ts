import type * as Sentry from '@sentry/react-native';

export type CrashReportSettings = {
  enabled: boolean;
  dsn: string;
  tracesSampleRate: number;
  enableNative: boolean;
  sendDefaultPii: boolean;
  /** On iPhones the system's own part notes the address of each call, past the masks below. */
  enableNetworkBreadcrumbs: boolean;
  /** Each record passes through these on its way: a step, a report, a trace. */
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

/** Each report has a scope of its own, so that no tag of one clings to the next. */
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
