interface Figure {
  work: string;
  unit: string;
  /** What the baseline is. Without one, the budget limits the figure itself, not a ratio. */
  against?: string;
  budget: number;
}

export const FIGURES = {
  script: { work: 'Script before Home shows, gzipped', unit: 'KB', against: 'bare app', budget: 2.2 },
  start: { work: 'Start to Home drawn from its caches', unit: 'ms', against: 'bare app', budget: 3 },
  scroll: {
    work: 'Scrolling 2,000 goods, 95th-percentile frame',
    unit: 'ms',
    against: 'bare list',
    budget: 2,
  },
  cards: { work: 'Cards mounted at once', unit: '', budget: 40 },
  page: { work: 'Script time to add page 100', unit: 'ms', against: 'page 2', budget: 1.3 },
  published: {
    work: "Script time to add page 50 of a seller's goods",
    unit: 'ms',
    against: 'page 2',
    budget: 1.3,
  },
  chat: { work: 'An arriving message with 2,000 loaded', unit: 'ms', against: '20 loaded', budget: 1.5 },
  robot: { work: "A robot's answer with 1,000 loaded", unit: 'ms', against: '20 loaded', budget: 1.5 },
  keystroke: { work: 'A keystroke in a form of 30 fields', unit: 'ms', against: '3 fields', budget: 1.5 },
  publish: {
    work: 'A keystroke in a publish form of 30 fields',
    unit: 'ms',
    against: '3 fields',
    budget: 1.5,
  },
  heap: { work: 'Data held after 30 purchases and sales', unit: 'MB', against: '5 of each', budget: 1.02 },
  leftovers: { work: 'Timers, listeners and sockets left by them', unit: '', budget: 0 },
} satisfies Record<string, Figure>;

export type FigureName = keyof typeof FIGURES;

export interface Reading {
  value: number;
  baseline?: number;
}

export function percentile(values: number[], share: number) {
  const value = values.toSorted((a, b) => a - b)[Math.ceil(values.length * share) - 1];
  if (value === undefined) throw new Error('Nothing was measured.');
  return value;
}

export const median = (values: number[]) => percentile(values, 0.5);

const HEADINGS = ['Name', 'Work', 'Figure', 'Baseline', 'Ratio', 'Budget', 'Holds'];

/** Compares the median of a figure's runs with its budget. */
export function judge(name: FigureName, runs: Reading[]) {
  const { work, unit, against, budget }: Figure = FIGURES[name];
  const amount = (value: number) => (unit ? `${value.toFixed(value < 100 ? 1 : 0)} ${unit}` : `${value}`);

  const value = median(runs.map((run) => run.value));
  if (!against) return { name, holds: value <= budget, cells: [work, amount(value), '', '', `${budget}`] };

  const baseline = median(runs.flatMap((run) => run.baseline ?? []));
  const ratio = (value / baseline).toFixed(3);
  return {
    name,
    holds: Number(ratio) <= budget,
    cells: [work, amount(value), `${amount(baseline)} (${against})`, ratio, `${budget}`],
  };
}

/** The results as a Markdown table, like the one in the README. */
export function tableOf(body: string[][]) {
  const rows = [HEADINGS, ...body];
  const widths = HEADINGS.map((_, column) => Math.max(...rows.map((row) => row[column]?.length ?? 0)));
  const line = (row: string[]) =>
    `| ${widths.map((width, at) => (row[at] ?? '').padEnd(width)).join(' | ')} |`;
  return rows
    .toSpliced(
      1,
      0,
      widths.map((width) => '-'.repeat(width)),
    )
    .map(line)
    .join('\n');
}
