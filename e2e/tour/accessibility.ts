import AxeBuilder from '@axe-core/playwright';
import { expect, type Page } from '@playwright/test';
import type { App } from '#/e2e/support/app';

/** The palette is given, and a phone's screens have no landmarks or headings. */
const RULES_SET_ASIDE = [
  'color-contrast',
  'link-in-text-block',
  'region',
  'landmark-one-main',
  'page-has-heading-one',
];

const TAB_STOPS =
  ':is(button, input, textarea, iframe, [tabindex]):not([tabindex="-1"], :disabled, [inert] *)';

/** Presses keys, and so comes after the screenshot. */
export async function expectAccessible(app: App) {
  expect(await axeFindings(app.page), 'what axe finds').toEqual([]);
  expect(await hiddenTabStops(app.page), 'controls out of sight that the Tab key reaches').toEqual([]);
  if ((await app.role('dialog').count()) > 0) await expectDialogToHoldFocus(app);
}

async function axeFindings(page: Page) {
  const { violations } = await new AxeBuilder({ page })
    .setLegacyMode()
    .options({ resultTypes: ['violations'] })
    .exclude('iframe')
    // A dialog under another gives up its role.
    .exclude('[aria-modal]:not([role])')
    .disableRules(RULES_SET_ASIDE)
    .analyze();
  return violations.flatMap(({ id, nodes }) => nodes.map(({ html }) => `${id}: ${html}`));
}

function hiddenTabStops(page: Page) {
  return page
    .locator(`[aria-hidden="true"] ${TAB_STOPS}`)
    .filter({ visible: true })
    .evaluateAll((all) => all.map((each) => each.ariaLabel ?? each.textContent));
}

/** Tabs off both ends of the dialog in front. */
async function expectDialogToHoldFocus({ page, role }: App) {
  const dialog = role('dialog').last();
  // Not `:focus-within`, which misses a focused frame.
  const hasFocus = () => dialog.evaluate((each) => each.contains(document.activeElement));
  // A control that goes while it has the focus leaves it nowhere, until the next key.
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
