/*
 * Lists the tour's stops for the diamond exchange, red packets, gift codes, prizes and redeemed
 * gifts, nearly all seen by one shared account.
 */
import { pressing, type Stop } from '#/e2e/tour/stop';

const account = 'buyer';
/**
 * This draw opens the form for entering delivery details, whereas the filled one backs the pages
 * that display them.
 */
const unfilled = { drawId: '91500', positon: 0 };
const filled = { drawId: '91498' };

export const stops: Stop[] = [
  { route: 'DiamondExchange', account, shows: '请选择钻石面额' },
  {
    route: 'DiamondExchange',
    account,
    variant: 'most',
    // Types one more than 999999, and the expected price shows the total held at that ceiling.
    steps: (app) => app.field('钻石数量').fill('1000000'),
    shows: '¥999999.00',
  },
  {
    route: 'MyRedPacket',
    account,
    // The index counts from zero, so this opens the second matching red packet.
    steps: (app) => app.button('适用部分游戏商品').nth(1).click(),
    shows: '适用范围',
  },
  { route: 'MyRedPacket', account: 'newcomer', variant: 'empty', shows: '什么都没找到呢～' },
  { route: 'CdkExchange', account, shows: 'CDK兑换' },
  { route: 'CdkExchangeList', account, shows: '新手成长礼包' },
  { route: 'WinningRecords', account, shows: '完善收货信息' },
  { route: 'WinningDetail', account, params: filled, shows: '等待发货' },
  { route: 'AddReceipts', account, params: unfilled, shows: '选择其他>' },
  {
    route: 'AddReceipts',
    account,
    params: unfilled,
    variant: 'options',
    steps: pressing('选择其他>'),
    shows: '炼金术士',
  },
  { route: 'ViewReceipts', account, params: filled, shows: '林晓' },
  { route: 'MyRedeemedGiftsContainer', account, shows: '等待发货' },
  { route: 'MyRedeemedGiftsDetail', account, params: { ID: '73900' }, shows: '消耗积分' },
];
