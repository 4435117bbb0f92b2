import { basename } from 'node:path';
import type { FullConfig, Reporter, Suite, TestCase } from '@playwright/test/reporter';

const isSurvived = (fault: TestCase) => fault.outcome() === 'expected';

const countOf = (name: string, faults: TestCase[]) =>
  `${name.padEnd(16)}${faults.length} tried, ${faults.filter(isSurvived).length} survived`;

/** Ends the run with the faults tried and survived, by file. Each test is one fault. */
export default class Tally implements Reporter {
  private suite?: Suite;

  onBegin(_: FullConfig, suite: Suite) {
    this.suite = suite;
  }

  async onExit() {
    const tried = this.suite?.allTests().filter((fault) => fault.outcome() !== 'skipped') ?? [];
    const kindOf = (fault: TestCase) => basename(fault.titlePath()[2] ?? '', '.spec.ts');
    const kinds = [...new Set(tried.map(kindOf))];
    const lost = tried.filter((fault) => !isSurvived(fault));

    const lines = [
      ...lost.map((fault) => `Not survived: ${fault.titlePath().slice(2).join(' › ')}`),
      ...kinds.map((kind) =>
        countOf(
          kind,
          tried.filter((fault) => kindOf(fault) === kind),
        ),
      ),
      countOf('All faults', tried),
    ];
    console.log(`\n${lines.join('\n')}`);
  }
}
