// As in playwright.config.ts: one race must not stop a landing, and elsewhere it should be seen.
if (process.env.CI) jest.retryTimes(1, { logErrorsBeforeRetry: true });
