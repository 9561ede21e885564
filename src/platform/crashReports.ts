import * as Sentry from '@sentry/react-native';
import type { ComponentType } from 'react';
import { type CrashReportEntry, type CrashReportSettings, sendReport } from './reportScope';

export type { CrashReportEntry, CrashReportSettings } from './reportScope';

/** Silent until it is started. */
export const crashReports = {
  init: (settings: CrashReportSettings): void => Sentry.init(settings),
  wrap: (Root: ComponentType): ComponentType => Sentry.wrap(Root),
  capture: (entry: CrashReportEntry): void => sendReport(Sentry, entry),
};
