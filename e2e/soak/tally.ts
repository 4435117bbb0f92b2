/*
 * Sums up a finished run in the console. The suite is kept when the run begins and read again at
 * exit, when the outcomes are final and the other reporters have written their endings. Tests that
 * really ran are sorted into survived, cut short and lost, then listed by name where something
 * went wrong and counted per spec file and overall.
 */
import { basename } from 'node:path';
import type { FullConfig, Reporter, Suite, TestCase } from '@playwright/test/reporter';

const isSurvived = (fault: TestCase) => fault.outcome() === 'expected';
/** A test skips itself if it could not reach its fault. Nothing broke then, but nothing was proved. */
const isCutShort = (fault: TestCase) => fault.outcome() === 'skipped';
/**
 * Whatever is neither survived nor cut short, so a flaky test that passed only on a retry counts
 * as lost.
 */
const isLost = (fault: TestCase) => !isSurvived(fault) && !isCutShort(fault);
/**
 * A worker index of -1 marks a test that no worker ever started.
 */
const wasTried = ({ results }: TestCase) =>
  results.some(({ workerIndex, status }) => workerIndex >= 0 && status !== 'interrupted');

/**
 * The title path runs root, project, file, then titles, so `session.spec.ts` at index 2 gives
 * `session`.
 */
const kindOf = (fault: TestCase) => basename(fault.titlePath()[2] ?? '', '.spec.ts');
const nameOf = (fault: TestCase) => [kindOf(fault), ...fault.titlePath().slice(3)].join(' › ');
const obstacleOf = ({ annotations }: TestCase) => annotations.at(-1)?.description;

function countOf(name: string, faults: TestCase[]) {
  const counts = [
    `${faults.length} tried`,
    `${faults.filter(isSurvived).length} survived`,
    `${faults.filter(isLost).length} not survived`,
    `${faults.filter(isCutShort).length} could not go on`,
  ];
  return name.padEnd(16) + counts.join(', ');
}

/** Ends the run with the faults tried and survived, by file. Each test is one fault. */
export default class Tally implements Reporter {
  private suite?: Suite;

  onBegin(_: FullConfig, suite: Suite) {
    this.suite = suite;
  }

  async onExit() {
    const tried = this.suite?.allTests().filter(wasTried) ?? [];
    const ofKind = (kind: string) => tried.filter((fault) => kindOf(fault) === kind);

    const lines = [
      ...tried.filter(isCutShort).map((fault) => `Could not go on: ${nameOf(fault)}\n  ${obstacleOf(fault)}`),
      ...tried.filter(isLost).map((fault) => `Not survived: ${nameOf(fault)}`),
      ...[...new Set(tried.map(kindOf))].map((kind) => countOf(kind, ofKind(kind))),
      countOf('All faults', tried),
    ];
    console.log(`\n${lines.join('\n')}`);
  }
}
