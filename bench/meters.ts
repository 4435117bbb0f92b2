import type { Browser, Page } from '@playwright/test';

const SLOWDOWN = 4;

/** The trace events during which script runs. One can contain another. */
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

/** The kinds of nodes in a heap snapshot that are data. The others are code, closures and the browser's own things. */
const DATA_KINDS = ['object', 'array', 'string', 'concatenated string', 'sliced string'];

interface HeapSnapshot {
  snapshot: { meta: { node_fields: string[]; node_types: [string[], ...unknown[]] } };
  /** One row of `node_fields` after the other. */
  nodes: number[];
}

function dataBytesIn({ snapshot: { meta }, nodes }: HeapSnapshot) {
  const [kinds] = meta.node_types;
  const kindAt = meta.node_fields.indexOf('type');
  const sizeAt = meta.node_fields.indexOf('self_size');
  let bytes = 0;
  for (let row = 0; row < nodes.length; row += meta.node_fields.length) {
    if (DATA_KINDS.includes(kinds[nodes[row + kindAt] ?? -1] ?? '')) bytes += nodes[row + sizeAt] ?? 0;
  }
  return bytes;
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

  /** Runs `work` on the slowed processor. Collects earlier garbage first, so that it doesn't count. */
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

    /** What outlives a garbage collection: objects, strings and arrays, and event listeners in the document. */
    async memory() {
      // The lowest count within some seconds: a banner that has just turned keeps its listeners for a moment.
      let listeners = Number.POSITIVE_INFINITY;
      for (let look = 0; look < 4; look++) {
        // The second collection takes what the finalisers of the first have released.
        for (let pass = 0; pass < 2; pass++) await devTools.send('HeapProfiler.collectGarbage');
        listeners = Math.min(listeners, await metric('JSEventListeners'));
        await page.waitForTimeout(1000);
      }

      const chunks: string[] = [];
      const collect = ({ chunk }: { chunk: string }) => void chunks.push(chunk);
      devTools.on('HeapProfiler.addHeapSnapshotChunk', collect);
      await devTools.send('HeapProfiler.takeHeapSnapshot');
      devTools.off('HeapProfiler.addHeapSnapshotChunk', collect);
      return { megabytes: dataBytesIn(JSON.parse(chunks.join(''))) / 2 ** 20, listeners };
    },

    /** From now on no service answers. Unlike `page.route`, this leaves the browser's cache on. */
    stopAnswers: () =>
      devTools.send('Fetch.enable', { patterns: [{ resourceType: 'Fetch' }, { resourceType: 'XHR' }] }),
  };
}
