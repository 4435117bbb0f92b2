import { existsSync, mkdirSync, readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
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

const SOURCES = ['app', 'screens', 'components', 'core', 'sandbox', 'testing', 'e2e', 'bench', 'scripts'];

const check =
  (tool: Tool, ...args: string[]): Step =>
  async () => {
    const { ok, output } = await run(tool, args);
    return { passed: Number(ok), failed: Number(!ok), output };
  };

/** Runs tests and reads their counts from a JSON report. A runner that fails has failed at least once. */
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

const jest = (filter: string[]) =>
  counted<JestReport>(
    'jest',
    (file) => run('jest', [...filter, '--json', `--outputFile=${file}`]),
    (report) => [report.numPassedTests, report.numFailedTests, flakyInJest(report)],
  );

async function browser(filter: string[], area = '') {
  await buildSandboxApp();
  return counted<PlaywrightReport>(
    'playwright',
    (file) =>
      run('playwright', ['test', ...filter, '--reporter=dot,json'], {
        env: { PLAYWRIGHT_JSON_OUTPUT_NAME: file, TOUR_AREAS: area },
      }),
    (report) => {
      const flaky = flakyInPlaywright(report.suites);
      return [report.stats.expected + flaky.length, report.stats.unexpected, flaky];
    },
  );
}

/** Of the whole source even for one area: a screen brings an endpoint, a handler and journeys, which lie elsewhere. */
const sourceSteps: Record<string, Step> = {
  types: check('tsc', '--noEmit', '--incremental', '--tsBuildInfoFile', cachePath('types.tsbuildinfo')),
  lint: check('biome', 'check', '--error-on-warnings'),
  'import rules': check('depcruise', ...SOURCES),
  'unused code': check('knip'),
};

export const allSteps = (): Record<string, Step> => ({
  ...sourceSteps,
  'rules and screens': () => jest([]),
  'journeys and tour': () => browser([]),
  'production build': () => checkProductionBuild().then(() => ({ passed: 1, failed: 0, output: '' })),
});

export function areaSteps(area: string): Record<string, Step> {
  const folder = `screens/${area}/`;
  if (!existsSync(join(ROOT, folder))) throw new Error(`There is no area "${area}" under screens/.`);
  return {
    ...sourceSteps,
    'rules and screens': () => jest([folder, '--passWithNoTests']),
    'journeys and tour': () => browser([`journeys/${area}[.-]`, 'tour.spec', '--pass-with-no-tests'], area),
  };
}
