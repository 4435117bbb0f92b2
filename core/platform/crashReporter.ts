import { scrubError } from './scrub';

interface CrashClient {
  captureException(error: Error): void;
}

let client: CrashClient | undefined;

/** The one way to the crash-reporting service. Nothing leaves before a client is attached, or unscrubbed. */
export const crashReporter = {
  /** Called once the user has accepted the privacy terms. */
  attach(started: CrashClient | undefined) {
    client = started;
  },

  captureException(thrown: unknown) {
    client?.captureException(scrubError(thrown));
  },
};
