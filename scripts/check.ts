// Runs every check, or those of the area that is named. `WORKERS` caps the workers of each test runner.
import { main } from '#/scripts/lib/main';
import { performSteps, type Result, type Step } from '#/scripts/lib/steps';

// One race on a busy machine must not fail everything. It is named at the end.
process.env.RETRIES ??= '1';

const results: Result[] = [];

/** Erases the line that `progress.js` writes. */
const CLEAR = process.stdout.isTTY ? '\r\x1b[K' : '';

async function perform(name: string, step: Step) {
  const started = Date.now();
  const result = await step().catch((error: Error) => ({ passed: 0, failed: 1, output: error.message }));
  const seconds = Math.round((Date.now() - started) / 1000);
  results.push(result);

  if (result.failed > 0) console.log(`${CLEAR}\n${result.output.trim()}\n`);
  const tests = result.passed + result.failed;
  console.log(
    `${CLEAR}${result.failed > 0 ? '✗' : '✓'} ${name} (${tests > 1 ? `${tests} tests, ` : ''}${seconds} s)`,
  );
}

main(async ([area]) => {
  await performSteps(perform, area);

  const flaky = results.flatMap((result) => result.flaky ?? []);
  if (flaky.length > 0) console.log(`\nflaky, so each is a race to find:\n  ${flaky.join('\n  ')}`);

  const total = (key: 'passed' | 'failed') => results.reduce((sum, result) => sum + result[key], 0);
  console.log(`\n${total('passed')} passed, ${total('failed')} failed`);
  return total('failed') === 0;
});
