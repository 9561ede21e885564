import * as Sentry from '@sentry/react-native';
import type { ComponentType } from 'react';
import { type CrashReportEntry, type CrashReportSettings, sendReport } from './reportScope';

export type { CrashReportEntry, CrashReportSettings } from './reportScope';

/** Sends nothing until `init` is called. */
export const crashReports = {
  init: (settings: CrashReportSettings): void => Sentry.init(settings),
  /** The wrapper records touches and the start, which needs the client that `init` creates. */
  wrap: (Root: ComponentType): ComponentType => (Sentry.getClient() ? Sentry.wrap(Root) : Root),
  capture: (entry: CrashReportEntry): void => sendReport(Sentry, entry),
};
