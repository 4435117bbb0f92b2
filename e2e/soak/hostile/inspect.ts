import type { App } from '#/e2e/support/app';

/** Leaves out the reports of broken connections, which some stops cause on purpose. */
export async function crashReports(app: App) {
  const reports = await app.sdk.calls('scriptCrash.captureException');
  return reports.filter(({ args }) => !JSON.stringify(args).includes('网络报错'));
}

/** The texts in front that show a missing value as "null", "NaN" and the like. */
export const leakedBlanks = (app: App) =>
  app.inFront(app.page.getByText(/null|undefined|NaN|Invalid Date|\[object/)).allTextContents();

/** These are off the screen by design. The letter index scrolls in with its list, and a swipe uncovers the actions. */
const RIGHTLY_OFF_SCREEN = /^([A-Z]|移除|删除)$/;

/** The buttons and prices in front that reach over the screen's edge, where no scrolling brings them back. */
export async function pushedOffScreen(app: App) {
  const wanted = app.page
    .getByRole('button')
    .or(app.page.getByRole('radio'))
    .or(app.page.getByText(/^[¥￥]?[\d.,]+元?$/));
  const names = await app.inFront(wanted).evaluateAll((all) => {
    const scrolls = (node: Element | null, axis: 'overflowX' | 'overflowY'): boolean =>
      node !== null &&
      (/auto|scroll/.test(getComputedStyle(node)[axis]) || scrolls(node.parentElement, axis));

    return all
      .filter((node) => {
        const { left, right, top, bottom } = node.getBoundingClientRect();
        const isBeside = left < -1 || right > innerWidth + 1;
        const isBeyond = top < -1 || bottom > innerHeight + 1;
        return (isBeside && !scrolls(node, 'overflowX')) || (isBeyond && !scrolls(node, 'overflowY'));
      })
      .map((node) => (node.ariaLabel ?? node.textContent ?? '').slice(0, 30));
  });
  return names.filter((name) => !RIGHTLY_OFF_SCREEN.test(name));
}
