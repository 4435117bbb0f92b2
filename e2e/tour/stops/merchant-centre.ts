import { merchantRangesApi, RangeStatus } from '#/core/api/merchant/ranges';
import { pressing, type Stop } from '#/e2e/tour/stop';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { goodsTypeNamed, serversOf } from '#/sandbox/world/catalogue/lookups';

const account = 'merchant';

const APPLIED = serversOf(GAMES.oneLevel)
  .slice(0, 2)
  .map(({ Id }) => ({
    Id,
    LastId: Id,
    GoodsType: goodsTypeNamed(GAMES.oneLevel, '游戏币').Id,
    Status: RangeStatus.Waiting,
  }));

const centre = (merchantType: number) =>
  ({ route: 'MerchantManagerCenter', params: { merchantType } }) as const;

export const stops: Stop[] = [
  { ...centre(6), account, shows: '获准经营类目' },
  {
    ...centre(8),
    account: 'trader',
    variant: 'suspended',
    steps: pressing(/商家服务被暂停/),
    shows: '我知道了',
  },
  { ...centre(1001), account: 'trader', variant: 'recycler', shows: '设置招呼语' },
  {
    ...centre(1000),
    account: 'trader',
    variant: 'deposit',
    steps: pressing('补交保证金'),
    shows: '立即支付',
  },
  { route: 'MerchantSetGreeting', account: 'trader', params: { title: '设置招呼语' }, shows: '0/100' },
  { route: 'MerchantFlowPacket', account, shows: '使用中' },
  {
    route: 'MerchantFlowPacket',
    account,
    variant: 'unusable',
    steps: (app) => app.tab('不可用流量包').click(),
    shows: '删除',
  },
  {
    route: 'MerchantFlowPacket',
    account,
    variant: 'sheet',
    steps: pressing('购买流量包'),
    shows: '选择流量包档位',
  },
  { route: 'MerchantFlowPacket', account: 'buyer', variant: 'empty', shows: '暂无内容' },
  { route: 'MerchantCategoryList', account, params: { merchantTypes: 6 }, shows: /^技术服务费/ },
  {
    route: 'AdditionalBusinessCategory',
    account,
    params: { merchantType: 6 },
    shows: '第一步，选择经营类目',
  },
  {
    route: 'AdditionalBusinessCategory',
    account,
    params: { merchantType: 6 },
    variant: 'waiting',
    before: (app) => app.override(merchantRangesApi.audit, { data: APPLIED }),
    shows: '等待审核',
  },
];
