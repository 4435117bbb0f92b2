import { scrubError } from './scrub';

interface CrashClient {
  captureException(error: Error): void;
}

let client: CrashClient | undefined;

/**
 * The only way to the crash-reporting service. Sends nothing before a client is attached, and removes secrets first.
 */
export const crashReporter = {
  /** Called once the user has accepted the privacy terms. */
  attach(started: CrashClient | undefined) {
    client = started;
  },

  captureException(thrown: unknown) {
    client?.captureException(scrubError(thrown));
  },
};
