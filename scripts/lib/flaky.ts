import { relative } from 'node:path';
import { ROOT } from '#/scripts/lib/paths';

export interface JestReport {
  numPassedTests: number;
  numFailedTests: number;
  testResults: {
    name: string;
    assertionResults: { fullName: string; status: string; invocations?: number }[];
  }[];
}

interface Suite {
  suites?: Suite[];
  specs: { title: string; file: string; tests: { status: string }[] }[];
}

export interface PlaywrightReport {
  stats: { expected: number; unexpected: number };
  suites: Suite[];
}

/** The tests that passed only when they were run again. */
export const flakyInJest = ({ testResults }: JestReport) =>
  testResults.flatMap(({ name, assertionResults }) =>
    assertionResults
      .filter(({ status, invocations = 1 }) => status === 'passed' && invocations > 1)
      .map(({ fullName }) => `${relative(ROOT, name)}: ${fullName}`),
  );

export const flakyInPlaywright = (suites: Suite[]): string[] =>
  suites.flatMap(({ specs, suites: inner = [] }) => [
    ...specs
      .filter(({ tests }) => tests.some(({ status }) => status === 'flaky'))
      .map(({ file, title }) => `${file}: ${title}`),
    ...flakyInPlaywright(inner),
  ]);
