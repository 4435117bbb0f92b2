// Every check, side by side; given the name of an area, that area's. `WORKERS` caps each of the runners.
import { main } from '#/scripts/lib/main';
import { allSteps, areaSteps, type Result, type Step } from '#/scripts/lib/steps';

async function perform([name, step]: [string, Step]): Promise<Result> {
  const started = Date.now();
  const result = await step().catch((error: Error) => ({ passed: 0, failed: 1, output: error.message }));
  const seconds = Math.round((Date.now() - started) / 1000);

  if (result.failed > 0) console.log(`\n${result.output.trim()}\n`);
  const tests = result.passed + result.failed;
  console.log(
    `${result.failed > 0 ? '✗' : '✓'} ${name} (${tests > 1 ? `${tests} tests, ` : ''}${seconds} s)`,
  );
  return result;
}

main(async ([area]) => {
  const steps = area ? areaSteps(area) : allSteps();
  console.log(`Checking ${Object.keys(steps).join(', ')}…`);
  const results = await Promise.all(Object.entries(steps).map(perform));

  const flaky = results.flatMap((result) => result.flaky ?? []);
  if (flaky.length > 0) console.log(`\nflaky, so each is a race to find:\n  ${flaky.join('\n  ')}`);

  const total = (key: 'passed' | 'failed') => results.reduce((sum, result) => sum + result[key], 0);
  console.log(`\n${total('passed')} passed, ${total('failed')} failed`);
  return total('failed') === 0;
});
