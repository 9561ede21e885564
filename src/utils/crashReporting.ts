/*
 * Turns an error into a report with tags, user and extras and hands it to `crashReports`, which
 * `initSentry` configures at most when a DSN is set. Request bodies pass through `maskSecrets`
 * here, while `maskAddresses` is hooked in for whole events and breadcrumbs.
 */
import { APP_VERSION } from '#/constants/env';
import { CRASH_REPORT_DSN } from '#/constants/settings';
import { crashReports } from '#/platform/crashReports';
import { injected } from './injected';
import { maskAddresses, maskSecrets } from './maskSecrets';

export type LogType = 'ERROR' | 'LOG';

export interface CrashReport {
  message: unknown;
  type?: LogType;
  tag?: string;
  description?: string;
  status?: number;
  body?: unknown;
}

export const sendSentryLog = ({
  message,
  type = 'ERROR',
  tag,
  description,
  status,
  body,
}: CrashReport) => {
  // Values outside the type, which untyped callers could pass, are dropped without an error.
  if (type !== 'ERROR' && type !== 'LOG') return;
  const user = injected.person();
  // Optional tags are left out rather than sent empty. `status` is compared with undefined so that
  // a status of 0 is still reported.
  crashReports.capture({
    message,
    level: type === 'ERROR' ? 'error' : undefined,
    tags: {
      'app.version': APP_VERSION,
      ...(tag && { 'log.type': tag }),
      ...(status !== undefined && { 'request.status': String(status) }),
      ...(user && { 'user.sid': user.sId }),
    },
    user: user && {
      id: user.sId,
      username: user.name,
      email: user.cellNumber || user.email,
    },
    extras: {
      ...(description && { Description: description }),
      ...(body !== undefined && { 'Request Body': JSON.stringify(maskSecrets(body)) }),
    },
  });
};

/** Crash reporting is off if no server for reports is configured. */
export const initSentry = () => {
  if (!CRASH_REPORT_DSN) return;
  crashReports.init({
    enabled: true,
    dsn: CRASH_REPORT_DSN,
    tracesSampleRate: 1,
    enableNative: true,
    sendDefaultPii: true,
    enableNetworkBreadcrumbs: false,
    beforeBreadcrumb: maskAddresses,
    beforeSend: maskAddresses,
    beforeSendTransaction: maskAddresses,
  });
};
