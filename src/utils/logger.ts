import { type LogType, sendSentryLog } from './crashReporting';

export interface LogEntry {
  /** The action, component or module that logs the entry. */
  fileName?: string;
  log?: unknown;
  type?: LogType;
  /** The operation inside `fileName`. */
  description?: string;
  /** Request body of a failed call. */
  body?: unknown;
  /** HTTP status of a failed call. */
  status?: number;
}

const textOf = (value: unknown) => {
  if (value instanceof Error || typeof value !== 'object') return String(value);
  try {
    return JSON.stringify(value);
  } catch {
    return String(value);
  }
};

/** Prints entries to the console. Errors are also sent as crash reports, unless `status` is 200. */
export const Logger = {
  log({ fileName, log, type = 'ERROR', description, body, status }: LogEntry) {
    try {
      if (type === 'ERROR' && status !== 200) {
        sendSentryLog({ message: log, type, tag: fileName, description, status, body });
      }
    } catch (error) {
      console.log('Crash reporting failed', error);
    }
    console.log(
      `\n
      fileName: ${fileName ?? '-'},
      type: ${type},
      description: ${description ?? '-'},
      log: ${textOf(log ?? '-')}
      `,
    );
  },
};
