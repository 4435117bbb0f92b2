import type { GameInfoRow } from '#/core/api/game/gameInfo';
import type { OrderRecord } from '#/core/api/order/orders';
import { isForAllServers } from '#/core/goods/shopSummary';
import { withGameNames } from './gameNames';

const order = {
  Goods: [
    { LastOtherId: 'server', ShopType: 'sword' },
    { LastOtherId: 'game', ShopType: 'pass' },
    { LastOtherId: 'server', ShopType: 'unknown' },
  ],
} as OrderRecord;

const GameInfo = { Name: '苍穹剑歌', Icon: '//icon' };
const rows = [
  {
    LastId: 'game',
    GoodsTypeId: 'pass',
    GameInfo: { GameInfo, GoodsType: [{ Id: 'pass', ParentId: 'game', Name: '月卡', IsAll: 2 }] },
  },
  {
    LastId: 'server',
    GoodsTypeId: 'sword',
    GameInfo: {
      GameInfo,
      GameOther: [{ Name: '电信' }, { Name: '一区' }],
      GoodsType: [
        { Id: 'gear', ParentId: 'region', Name: '装备', IsAll: 0 },
        { Id: 'sword', ParentId: 'gear', Name: '剑', IsAll: 0 },
      ],
    },
  },
] as GameInfoRow[];

test('lines are matched by both ids, and insured under their top goods type', () => {
  expect(withGameNames(order, rows)).toMatchObject({
    gameName: '苍穹剑歌',
    gameType: '月卡',
    Goods: [
      { route: '电信/一区', icon: '//icon', lastIdNew: 'region', GoodsTypeIdNew: 'gear' },
      { route: '全区全服', lastIdNew: 'game', GoodsTypeIdNew: 'pass' },
      { route: '', icon: undefined },
    ],
  });
  expect(withGameNames(order, rows, isForAllServers).Goods[1]?.route).toBe('');
});

test('ids may come as numbers or not at all, and the service may know no game for them', () => {
  const odd = [
    { LastId: 7, GoodsTypeId: 9, GameInfo: { GoodsType: [{ Id: 8, ParentId: 7, IsAll: null }, { Id: 9 }] } },
    { LastId: 'closed', GoodsTypeId: 'sword', GameInfo: null },
  ] as unknown as GameInfoRow[];
  const Goods = [
    { LastOtherId: '7', ShopType: '9' },
    { LastOtherId: 'closed', ShopType: 'sword' },
    { LastOtherId: 'server', ShopType: '' },
  ];
  expect(withGameNames({ Goods } as OrderRecord, [...odd, ...rows]).Goods).toMatchObject([
    { route: '全区全服', lastIdNew: 7, GoodsTypeIdNew: 8 },
    { route: '', lastIdNew: 'closed', GoodsTypeIdNew: 'sword' },
    { route: '', icon: undefined },
  ]);
});

test('an order without goods has no names', () => {
  expect(withGameNames({} as OrderRecord, rows)).toEqual({ Goods: [], gameName: '', gameType: '' });
});
