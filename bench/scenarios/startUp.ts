import { gzipSync } from 'node:zlib';
import type { Scenario, Visit } from '#/bench/stage';

/** A text from each section that Home caches: menus, games, banners, notices and activities. */
const HOME = ['账号回收', '苍穹剑歌', '轮播广告', '【公告】', '活动2'];
const BARE_TABS = ['首页', '我的'];

declare global {
  var drawnAt: number | undefined;
}

/** Runs in the page: records the time at which the first frame with all these texts or labels has been painted. */
function watchFor(marks: string[]) {
  const isThere = (mark: string) =>
    document.getElementById('root')?.textContent?.includes(mark) ||
    document.querySelector(`[aria-label^="${mark}"]`);
  const observer = new MutationObserver(() => {
    if (!marks.every(isThere)) return;
    observer.disconnect();
    const { port1, port2 } = new MessageChannel();
    port1.onmessage = () => {
      globalThis.drawnAt = performance.now();
    };
    requestAnimationFrame(() => port2.postMessage('painted'));
  });
  observer.observe(document, { childList: true, subtree: true });
}

async function gzippedSize(address: string) {
  const response = await fetch(address);
  return gzipSync(await response.arrayBuffer()).length;
}

/** Starts an app that has run before. No service answers, so what it draws comes from its caches. */
async function restart({ page, app, address, meters }: Visit, marks: string[]) {
  await app.settle();
  await page.goto('about:blank');
  await page.addInitScript(watchFor, marks);
  await meters.stopAnswers();

  const milliseconds = await meters.slowed(async () => {
    await page.goto(address, { waitUntil: 'commit' });
    return Number(
      await (await page.waitForFunction('globalThis.drawnAt', null, { polling: 250 })).jsonValue(),
    );
  });

  const scripts = await page.evaluate(
    (until) =>
      performance
        .getEntriesByType('resource')
        .filter(({ name, startTime }) => name.endsWith('.js') && startTime < until)
        .map(({ name }) => name),
    milliseconds,
  );
  const sizes = await Promise.all(scripts.map(gzippedSize));
  return { milliseconds, kilobytes: sizes.reduce((sum, size) => sum + size, 0) / 1024 };
}

export const startUp: Scenario<'script' | 'start'> = {
  figures: ['script', 'start'],
  runs: 7,
  async run({ inApp, inBareApp }) {
    const bare = await inBareApp(async (visit) => {
      await visit.page.goto(visit.address);
      return restart(visit, BARE_TABS);
    });
    const home = await inApp(async (visit) => {
      await visit.app.open({ account: 'buyer' });
      await visit.app.button('活动2').waitFor();
      return restart(visit, HOME);
    });
    return {
      script: { value: home.kilobytes, baseline: bare.kilobytes },
      start: { value: home.milliseconds, baseline: bare.milliseconds },
    };
  },
};
