import type { App } from '#/e2e/support/app';
import type { Stop } from '#/e2e/tour/stop';

const openTab = (name: string) => async (app: App) => {
  await app.tab(name).last().click();
  await app.settle();
  await app.page.mouse.wheel(0, 100);
};

export const stops: Stop[] = [
  { route: 'Home', account: 'buyer', variant: 'guess', steps: openTab('猜你喜欢') },
  { route: 'Home', variant: 'recommended-coins', steps: openTab('铁血远征') },
  { route: 'MyCollection', account: 'buyer', shows: '已失效' },
  {
    route: 'MyCollection',
    account: 'buyer',
    variant: 'manage',
    async steps(app) {
      await app.button('管理').click();
      await app.role('checkbox', /^选择/).first().click();
    },
    shows: '取消收藏',
  },
  { route: 'MyCollection', account: 'newcomer', variant: 'empty', shows: '什么都没找到呢～' },
];
