import { pressing, type Stop } from '#/e2e/tour/stop';

const account = 'merchant';

export const stops: Stop[] = [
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
];
