import type { ComponentType } from 'react';
import { type CrashReportEntry, type CrashReportSettings, sendReport } from './reportScope';

export type { CrashReportEntry, CrashReportSettings } from './reportScope';

const REPORTED_EVENTS = ['error', 'unhandledrejection'];
/** A stalled image delays the page's `load` event for as long as it stalls. */
const LOAD_TIMEOUT = 10_000;

let reporter: Promise<typeof import('@sentry/react-native')> | undefined;

/** The reporting library is loaded only if a server for reports is configured. */
export const crashReports = {
  /**
   * Loads the library after the page's `load` event, since it would delay the first screen. Errors
   * are kept until then.
   */
  init: (settings: CrashReportSettings): void => {
    const early: Event[] = [];
    const keep = (event: Event) => void early.push(event);
    const stopKeeping = () => {
      for (const type of REPORTED_EVENTS) window.removeEventListener(type, keep);
    };
    for (const type of REPORTED_EVENTS) window.addEventListener(type, keep);

    const pageLoaded = new Promise((resolve) => {
      window.addEventListener('load', resolve);
      setTimeout(resolve, LOAD_TIMEOUT);
    });
    reporter = pageLoaded
      .then(() => import('@sentry/react-native'))
      .then((library) => {
        library.init({
          ...settings,
          enableNative: false,
          denyUrls: [/^[\w-]+-extension:/],
          // `Dedupe` compares stack traces, which other integrations change, so it has to be last.
          integrations: (all) =>
            all.sort((a, b) => Number(a.name === 'Dedupe') - Number(b.name === 'Dedupe')),
        });
        stopKeeping();
        // The library has its own listeners now, and reports these events like later ones.
        for (const event of early) window.dispatchEvent(event);
        return library;
      });
    reporter.catch(stopKeeping);
  },
  wrap: (Root: ComponentType): ComponentType => Root,
  capture: (entry: CrashReportEntry): void => {
    reporter?.then(
      (library) => sendReport(library, entry),
      () => undefined,
    );
  },
};
