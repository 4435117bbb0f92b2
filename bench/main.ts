// Measures the web app against its budgets, or only the figures that are named. `BENCH_RUNS` sets how often.
import { FIGURES, type FigureName, judge, type Reading, tableOf } from '#/bench/figures';
import { chat } from '#/bench/scenarios/chat';
import { orderForm, publishForm } from '#/bench/scenarios/form';
import { goodsList } from '#/bench/scenarios/goodsList';
import { publishedList } from '#/bench/scenarios/publishedList';
import { robotChat } from '#/bench/scenarios/robotChat';
import { rounds } from '#/bench/scenarios/rounds';
import { startUp } from '#/bench/scenarios/startUp';
import { openStage, type Scenario } from '#/bench/stage';
import { main } from '#/scripts/lib/main';

const SCENARIOS = [
  startUp,
  goodsList,
  publishedList,
  chat,
  robotChat,
  orderForm,
  publishForm,
  rounds,
] as Scenario[];

main(async (names) => {
  const unknown = names.find((name) => !(name in FIGURES));
  if (unknown)
    throw new Error(`There is no figure "${unknown}". Choose from: ${Object.keys(FIGURES).join(', ')}.`);
  const isWanted = (name: FigureName) => names.length === 0 || names.includes(name);

  const stage = await openStage();
  const verdicts = [];
  for (const scenario of SCENARIOS) {
    const figures = scenario.figures.filter(isWanted);
    if (figures.length === 0) continue;

    const runs: Record<FigureName, Reading>[] = [];
    while (runs.length < Number(process.env.BENCH_RUNS ?? scenario.runs)) {
      const run = await scenario.run(stage);
      runs.push(run);
      const shown = figures.map(
        (name) => `${name} ${judge(name, [run[name]]).cells.slice(1, 3).filter(Boolean).join(' against ')}`,
      );
      console.log(`Run ${runs.length}: ${shown.join(', ')}`);
    }
    verdicts.push(
      ...figures.map((name) =>
        judge(
          name,
          runs.map((run) => run[name]),
        ),
      ),
    );
  }
  await stage.close();

  console.log(
    `\n${tableOf(verdicts.map(({ name, cells, holds }) => [name, ...cells, holds ? 'yes' : 'NO']))}`,
  );
  return verdicts.every(({ holds }) => holds);
});
