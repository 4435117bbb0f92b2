/*
 * Lists the tour's stops for the fee calculator, with calculate continuing the choices that
 * chooseServer begins.
 */
import type { App } from '#/e2e/support/app';
import { pick } from '#/e2e/support/pickers';
import { pressing, type Stop } from '#/e2e/tour/stop';

const page = { route: 'FeeCalculation', shows: '手续费查询须知：' } as const;

async function chooseServer(app: App) {
  // Four presses of 8 enter 8888; the expected fee of 533.28 is 6% of that.
  for (const key of ['8', '8', '8', '8']) await app.button(key).click();
  await app.button('请选择游戏区服').click();
  await pick(app, '网络游戏', '苍穹剑歌', '电信一区');
}

async function calculate(app: App) {
  await chooseServer(app);
  await pick(app, '剑啸九天', '装备', '武器', '卖家发货', '安全保障');
  await app.button('计算').click();
}

/**
 * Used by the stops that call pick, so the clock is installed beforehand.
 */
const steady = { ...page, before: (app: App) => app.page.clock.install() };

export const stops: Stop[] = [
  page,
  { ...page, variant: 'sheet', steps: pressing('请选择游戏区服'), shows: '选择查询条件' },
  { ...steady, variant: 'servers', steps: chooseServer, shows: '剑啸九天' },
  { ...steady, variant: 'fee', steps: calculate, shows: '533.28' },
];
