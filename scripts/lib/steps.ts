import { existsSync, mkdirSync, readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { findChromium } from '#/scripts/lib/chromium';
import { flakyInJest, flakyInPlaywright, type JestReport, type PlaywrightReport } from '#/scripts/lib/flaky';
import { cachePath, ROOT } from '#/scripts/lib/paths';
import { checkProductionBuild } from '#/scripts/lib/productionCheck';
import { buildSandboxApp } from '#/scripts/lib/sandboxApp';
import { run, type Tool } from '#/scripts/lib/tools';

export interface Result {
  passed: number;
  failed: number;
  /** Tests that passed only when they were run again, as CI does. Each is a race to find. */
  flaky?: string[];
  output: string;
}

/** A step that throws counts as one failure. */
export type Step = () => Promise<Result>;

const SOURCES = [
  'app',
  'screens',
  'components',
  'core',
  'sandbox',
  'testing',
  'e2e',
  'bench',
  'scripts',
  'plugins',
];

const check =
  (tool: Tool, ...args: string[]): Step =>
  async () => {
    const { ok, output } = await run(tool, args);
    return { passed: Number(ok), failed: Number(!ok), output };
  };

/** Runs tests and reads their counts from a JSON report. A runner that fails counts as at least one failure. */
async function counted<Report>(
  name: string,
  start: (reportFile: string) => ReturnType<typeof run>,
  count: (report: Report) => [passed: number, failed: number, flaky: string[]],
): Promise<Result> {
  const file = cachePath(`${name}.json`);
  mkdirSync(cachePath(), { recursive: true });
  rmSync(file, { force: true });

  const { ok, output } = await start(file);
  const report = existsSync(file) && JSON.parse(readFileSync(file, 'utf8'));
  const [passed, failed, flaky] = report ? count(report) : [0, 1, []];
  return { passed, failed: Math.max(failed, Number(!ok)), flaky, output };
}

/** Shows the progress of both test runners, where the output is a terminal. */
const REPORTERS = process.stdout.isTTY ? [join(__dirname, 'progress.js')] : [];

const jest = (filter: string[]) =>
  counted<JestReport>(
    'jest',
    (file) => {
      const reporters = ['default', ...REPORTERS].map((name) => `--reporters=${name}`);
      return run('jest', [...filter, ...reporters, '--json', `--outputFile=${file}`]);
    },
    (report) => [report.numPassedTests, report.numFailedTests, flakyInJest(report)],
  );

async function browser(filter: string[], area = '') {
  await buildSandboxApp();
  return counted<PlaywrightReport>(
    'playwright',
    (file) =>
      run('playwright', ['test', ...filter, `--reporter=${['dot', 'json', ...REPORTERS]}`], {
        env: { PLAYWRIGHT_JSON_OUTPUT_NAME: file, TOUR_AREAS: area },
      }),
    (report) => {
      const flaky = flakyInPlaywright(report.suites);
      return [report.stats.expected + flaky.length, report.stats.unexpected, flaky];
    },
  );
}

/** These check the whole source even for one area: a screen's endpoints, handlers and journeys lie elsewhere. */
const SOURCE_STEPS: Record<string, Step> = {
  types: check('tsc', '--noEmit', '--incremental', '--tsBuildInfoFile', cachePath('types.tsbuildinfo')),
  lint: check('biome', 'check', '--error-on-warnings'),
  'import rules': check('depcruise', ...SOURCES),
  'unused code': check('knip'),
};

const passes =
  (work: () => Promise<void>): Step =>
  () =>
    work().then(() => ({ passed: 1, failed: 0, output: '' }));

function areaFilters(area: string) {
  const folder = `screens/${area}/`;
  if (!existsSync(join(ROOT, folder))) throw new Error(`There is no area "${area}" under screens/.`);
  return {
    forJest: [folder, '--passWithNoTests'],
    forBrowser: [`journeys/${area}[.-]`, 'tour.spec', '--pass-with-no-tests'],
  };
}

/**
 * Performs all steps, or those of one area. The tests run on all cores, one runner after the other: a test that shares
 * its core is slow, and may run out of time. Beside them runs what needs few cores, or can wait for them.
 */
export async function performSteps(perform: (name: string, step: Step) => Promise<void>, area?: string) {
  const { forJest, forBrowser } = area ? areaFilters(area) : { forJest: [], forBrowser: [] };
  // Before everything else, since installing a browser takes the terminal. Without one, all other steps still run.
  await perform(
    'browser',
    passes(async () => void findChromium()),
  );
  const beside = Object.entries(SOURCE_STEPS).map(([name, step]) => perform(name, step));

  // The production build reuses most of the modules that this one compiles.
  await perform('web build', passes(buildSandboxApp));
  if (!area) beside.push(perform('production build', passes(checkProductionBuild)));

  await perform('rules and screens', () => jest(forJest));
  await perform('journeys and tour', () => browser(forBrowser, area));
  await Promise.all(beside);
}
