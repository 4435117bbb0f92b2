import { readFileSync } from 'node:fs';
import { expect, type Page } from '@playwright/test';
import type { ContextObject, Result, RunOptions } from 'axe-core';
import type { App } from '#/e2e/support/app';

/** The design prescribes the colours, and a phone's screens have no landmarks or headings. */
const RULES_SET_ASIDE = [
  'color-contrast',
  'link-in-text-block',
  'region',
  'landmark-one-main',
  'page-has-heading-one',
];

/** The minified build: each stop compiles it, and a good half of the other build is comments. */
const AXE = readFileSync(require.resolve('axe-core/axe.min.js'), 'utf8');

/** Leaves out frames, and dialogs under another one, which have no role. */
const PARTS: ContextObject = { exclude: [['iframe'], ['[aria-modal]:not([role])']] };
const OPTIONS: RunOptions = {
  resultTypes: ['violations'],
  rules: Object.fromEntries(RULES_SET_ASIDE.map((rule) => [rule, { enabled: false }])),
};

const TAB_STOPS =
  ':is(button, input, textarea, iframe, [tabindex]):not([tabindex="-1"], :disabled, [inert] *)';

/** Call it after the screenshot, since it presses keys. */
export async function expectAccessible(app: App) {
  expect(await axeFindings(app.page), 'what axe finds').toEqual([]);
  expect(await hiddenTabStops(app.page), 'controls out of sight that the Tab key reaches').toEqual([]);
  if ((await app.role('dialog').count()) > 0) await expectDialogToHoldFocus(app);
}

async function axeFindings(page: Page) {
  await page.evaluate(AXE);
  const violations = await page.evaluate<Result[]>(
    `axe.run(${JSON.stringify(PARTS)}, ${JSON.stringify(OPTIONS)}).then(({ violations }) => violations)`,
  );
  return violations.flatMap(({ id, nodes }) => nodes.map(({ html }) => `${id}: ${html}`));
}

function hiddenTabStops(page: Page) {
  return page
    .locator(`[aria-hidden="true"] ${TAB_STOPS}`)
    .filter({ visible: true })
    .evaluateAll((all) => all.map((each) => each.ariaLabel ?? each.textContent));
}

/** Presses Tab past both ends of the dialog in front. */
async function expectDialogToHoldFocus({ page, role }: App) {
  const dialog = role('dialog').last();
  // Not `:focus-within`, which misses a focused frame.
  const hasFocus = () => dialog.evaluate((each) => each.contains(document.activeElement));
  // When a focused control disappears, nothing has the focus until the next key.
  if (await page.evaluate(() => document.activeElement === document.body)) await page.keyboard.press('Tab');
  await expect.poll(hasFocus, 'the dialog takes the focus').toBe(true);

  const stops = dialog
    .locator(TAB_STOPS)
    .and(page.locator(':not([role="none"], iframe)'))
    .filter({ visible: true });
  if ((await stops.count()) === 0) return;
  await stops.last().press('Tab');
  await expect.poll(hasFocus, 'the dialog holds the focus').toBe(true);
  await stops.first().press('Shift+Tab');
  await expect.poll(hasFocus, 'the dialog holds the focus, backwards').toBe(true);
}
