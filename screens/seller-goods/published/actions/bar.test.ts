/*
 * Checks which buttons, remaining time or remark `barOf` gives for published goods. Each row of
 * the table names a status and some details, then the bar expected in the tabs, in the search and
 * on the single screen. `read` flattens a bar to one string, so that a row stays short and also
 * fixes the order of the buttons.
 */
import { OrderDealType, PublishedGoodsStatus as Status } from '#/core/api/order/codes';
import { SEARCH, SINGLE_SCREEN, TABBED } from '#/screens/seller-goods/published/list/listBehaviour';
import type { NamedGoods } from '#/screens/seller-goods/published/list/loadGoods';
import { type Bar, barOf } from './bar';

/**
 * Goods in stock with nothing special about them. A row spells out just what differs, and its
 * details override the status, too.
 */
const goods = (details: Partial<NamedGoods>): NamedGoods => ({
  GoodsNumber: 'G1',
  LastId: 's',
  GoodsType: 't',
  DealType: OrderDealType.SellerDelivery,
  Status: Status.Approved,
  Inventory: 3,
  gameId: 'g',
  gameName: '苍穹剑歌',
  gameType: '装备',
  route: '',
  icon: undefined,
  GoodsTypeIdNew: 't',
  goodsProperty: '装备',
  ...details,
});

/**
 * A remark wins over the buttons, as it does in `BottomView`. `filter(Boolean)` drops an undefined
 * time.
 */
const read = ({ actions, topRemainTime, remark }: Bar) =>
  remark ?? [topRemainTime, ...actions.map(({ label }) => label)].filter(Boolean).join(' ');

const { AwaitingReview, Approved, Rejected, OffShelf, Expired } = Status;
const soldAccount = { Inventory: 0, DealType: OrderDealType.Account };
/**
 * Undefined makes the default parameters below repeat the first expectation. An empty bar must
 * therefore be written as '', as for the rejected account that offers 违规 in the tabs but nothing
 * on the single screen.
 */
const same = undefined;

// The 9 stands for a status outside the enum, which must offer nothing.
test.each<[Status | 9, Partial<NamedGoods>, string, string | undefined, string | undefined]>([
  [AwaitingReview, {}, '', same, same],
  [Approved, {}, '改价 编辑 置顶 下架', same, same],
  [Approved, { IsCashPledge: true }, '编辑 置顶 下架', same, same],
  [Approved, { IsTop: true, TopRemainTime: 90 }, '90 改价 编辑 下架', same, same],
  [Approved, soldAccount, '置顶 下架', same, same],
  [Approved, { Inventory: 0 }, '改价 编辑 置顶 下架', same, same],
  [Approved, { goodsProperty: '游戏币' }, '改价 编辑 下架', '改价 编辑 置顶 下架', '改价 编辑 置顶 下架'],
  [Rejected, { FailRemark: '不清晰' }, '失败原因 编辑', same, '编辑'],
  [OffShelf, {}, '改价 编辑 上架', same, same],
  [OffShelf, { IsCashPledge: true }, '编辑 上架', same, same],
  [OffShelf, { FailRemark: '违规' }, '违规', same, '改价 编辑 上架'],
  [OffShelf, soldAccount, '', same, same],
  [OffShelf, { ...soldAccount, FailRemark: '违规' }, '违规', same, ''],
  [Expired, { FailRemark: '违规' }, '改价 编辑 上架', same, same],
  [Expired, soldAccount, '', same, same],
  [9, {}, '', same, same],
])(
  'goods of status %p with %j offer %p',
  (status, details, tabbed, search = tabbed, singleScreen = tabbed) => {
    const row = goods({ Status: status as Status, ...details });
    const bars = [TABBED, SEARCH, SINGLE_SCREEN].map((behaviour) => read(barOf(row, false, behaviour)));
    expect(bars).toEqual([tabbed, search, singleScreen]);
    // With true as the second argument the row's status and details don't matter: 保存 is the sole
    // button.
    expect(read(barOf(row, true, TABBED))).toBe('保存');
  },
);
