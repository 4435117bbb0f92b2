import type { App } from '#/e2e/support/app';
import { pick } from '#/e2e/support/pickers';

/** Chooses what a mall merchant will sell, by the names that the picker shows one after another. */
export async function addCategory(app: App, ...choices: string[]) {
  await app.button(/^添加经营类目/).click();
  await pick(app, '网络游戏', ...choices);
  await app.button('确定').click();
}
