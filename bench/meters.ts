import type { Browser, Page } from '@playwright/test';

const SLOWDOWN = 4;

/** The entries of a trace in which script runs. They nest. */
const SCRIPT_EVENTS = ['EvaluateScript', 'FunctionCall', 'RunMicrotasks'];

interface TraceEvent {
  name: string;
  /** The start and the length on the thread's own clock, in microseconds. */
  tts?: number;
  tdur?: number;
}

function scriptTimeIn(events: TraceEvent[]) {
  const spans = events
    .filter(({ name }) => SCRIPT_EVENTS.includes(name))
    .map(({ tts = 0, tdur = 0 }) => ({ from: tts, to: tts + tdur }))
    .sort((a, b) => a.from - b.from);
  let total = 0;
  let reached = 0;
  for (const { from, to } of spans) {
    total += Math.max(0, to - Math.max(from, reached));
    reached = Math.max(reached, to);
  }
  return total / 1000;
}

/** What can be read from a page. Times are the main thread's own, so other programs do not add to them. */
export async function metersOf(browser: Browser, page: Page) {
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Performance.enable', { timeDomain: 'threadTicks' });

  async function metric(wanted: string) {
    const { metrics } = await devTools.send('Performance.getMetrics');
    const found = metrics.find(({ name }) => name === wanted);
    if (!found) throw new Error(`The browser does not report ${wanted}.`);
    return found.value;
  }

  /** Whatever is timed runs on the slowed processor. Getting there does not, and its garbage is not counted. */
  async function slowed<Result>(work: () => Promise<Result>) {
    await devTools.send('HeapProfiler.collectGarbage');
    await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
    const result = await work();
    await devTools.send('Emulation.setCPUThrottlingRate', { rate: 1 });
    return result;
  }

  return {
    slowed,

    /** Milliseconds of script, style, layout and paint. */
    busyTime: (work: () => Promise<unknown>) =>
      slowed(async () => {
        const before = await metric('TaskDuration');
        await work();
        return ((await metric('TaskDuration')) - before) * 1000;
      }),

    /** Milliseconds of script. From a trace, because the browser's own sum leaves out promise callbacks. */
    async scriptTime(work: () => Promise<unknown>) {
      await browser.startTracing(page, { categories: ['devtools.timeline', 'v8.execute'] });
      await slowed(work);
      return scriptTimeIn(JSON.parse(String(await browser.stopTracing())).traceEvents);
    },

    /** What outlives a garbage collection. */
    async memory() {
      // The second one takes what the first one's finalisers have let go.
      for (let pass = 0; pass < 2; pass++) await devTools.send('HeapProfiler.collectGarbage');
      return {
        megabytes: (await metric('JSHeapUsedSize')) / 2 ** 20,
        listeners: await metric('JSEventListeners'),
      };
    },

    /** From now on no service answers. Unlike `page.route`, this leaves the browser's cache on. */
    silenceServices: () =>
      devTools.send('Fetch.enable', { patterns: [{ resourceType: 'Fetch' }, { resourceType: 'XHR' }] }),
  };
}
