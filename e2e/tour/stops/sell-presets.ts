/*
 * Lists the tour's stops for saved selling presets; the form's parameters are read from the
 * running app by opening the first preset from the list.
 */
import type { App } from '#/e2e/support/app';
import type { Stop } from '#/e2e/tour/stop';
import type { RouteParams } from '#/testing/routes';

/** The first preset, as the list passes it to the form. */
async function firstPreset(app: App) {
  await app.navigate('QuickPublishSet');
  await app.button('编辑').first().click();
  await app.expectRoute('QuickPublishSetForm');
  // The last route is the form just opened; the route check above keeps this from reading the
  // list's parameters.
  return (await app.routes()).at(-1)?.params as RouteParams['QuickPublishSetForm'];
}

export const stops: Stop[] = [
  { route: 'QuickPublishSet', account: 'seller', shows: '出售' },
  {
    route: 'QuickPublishSet',
    variant: 'empty',
    account: 'newcomer',
    shows: '什么都没找到呢～',
  },
  { route: 'QuickPublishSetForm', account: 'seller', params: firstPreset, shows: '游戏密码' },
];
