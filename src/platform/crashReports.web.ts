import type { ComponentType } from 'react';
import { type CrashReportEntry, type CrashReportSettings, sendReport } from './reportScope';

export type { CrashReportEntry, CrashReportSettings } from './reportScope';

let reporter: Promise<typeof import('@sentry/react-native')> | undefined;

/** The reporting library is loaded by `init`, so only if a server for reports is configured. */
export const crashReports = {
  init: (settings: CrashReportSettings): void => {
    reporter = import('@sentry/react-native').then((library) => {
      library.init({ ...settings, enableNative: false });
      return library;
    });
    reporter.catch(() => undefined);
  },
  wrap: (Root: ComponentType): ComponentType => Root,
  capture: (entry: CrashReportEntry): void => {
    reporter?.then(
      (library) => sendReport(library, entry),
      () => undefined,
    );
  },
};
