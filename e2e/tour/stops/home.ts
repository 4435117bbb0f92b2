import type { App } from '#/e2e/support/app';
import type { Stop } from '#/e2e/tour/stop';

const campaign = (packets: number): Stop => ({
  route: 'Home',
  variant: `packets-${packets}`,
  before: (app) => app.act('registration-campaign', { packets }),
  shows: '新人专享礼',
});

const scrollTo = (name: string) => (app: App) => app.button(name).scrollIntoViewIfNeeded();

export const stops: Stop[] = [
  { route: 'Home', account: 'buyer', shows: '苍穹剑歌' },
  { route: 'Home', variant: 'visitor', shows: '欢迎登录~' },
  ...[1, 2, 4].map(campaign),
  { route: 'Home', variant: 'consent', consent: false, shows: '用户协议和隐私政策' },
  {
    route: 'Home',
    variant: 'advert',
    before: (app) => app.act('pop-up-advert'),
    steps: (app) => app.button('查看活动').waitFor(),
  },
  {
    route: 'Home',
    variant: 'update',
    os: 'android',
    before: (app) => app.act('store-build'),
    shows: '发现新版本',
  },
  {
    route: 'NotionPermisonView',
    params: { isRequest: false },
    shows: '请求通知权限，用于给您发送购买,出售等通知',
  },
  { route: 'Mine', account: 'buyer', shows: '星河旅人' },
  { route: 'Mine', variant: 'visitor', shows: '请登录' },
  { route: 'Mine', variant: 'merchant', account: 'merchant', shows: '金麟游戏商行' },
  { route: 'Mine', variant: 'foot', account: 'seller', steps: scrollTo('退出登录') },
  {
    route: 'Mine',
    variant: 'checked-in',
    account: 'buyer',
    async steps(app) {
      await app.settle();
      await app.button('签到领积分').click();
    },
    shows: '签到成功',
  },
  { route: 'ReceiveRoleManger', account: 'buyer', shows: '慕容听雪' },
];
