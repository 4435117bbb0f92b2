import { crashReporter } from '#/core/platform/crashReporter';
import { createRefusal, type Refusal } from '#/core/request/outcome';

/** Runs a load. If it throws, reports the error and returns a refusal, since another try would throw again. */
export async function guardLoad<Answer>(load: () => Promise<Answer>): Promise<Answer | Refusal> {
  try {
    return await load();
  } catch (error) {
    crashReporter.captureException(error);
    return createRefusal('');
  }
}
