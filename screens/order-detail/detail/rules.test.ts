import dayjs from 'dayjs';
import { ReasonKind } from '#/core/api/order/cancellation';
import { OrderDealType as Deal, OrderStatus as Status } from '#/core/api/order/codes';
import { type CompletedOrder, withGameInfo } from '#/core/orders/completeOrder';
import { completedOrder, type Side } from '#/testing/completedOrder';
import { reasonsOffered } from './cancelReasons';
import { showsFormValues } from './load/formValues';
import { bannerOf } from './sections/banner';
import { hasReceiptLines, infoRowsOf } from './sections/infoRows';
import { priceRowsOf } from './sections/priceRows';
import { getSafeVerifyType, Verdict } from './sections/verdict';

type Case<Expected> = [Deal, Side, Status, Partial<CompletedOrder>, Expected];

const DIRECT = Deal.SellerDirectWithProof;

describe('the banner', () => {
  test.each<Case<string>>([
    [DIRECT, 'buyer', Status.Unpaid, {}, '请在15分钟内完成支付，超时将自动取消订单！'],
    [Deal.Receiving, 'buyer', Status.Unpaid, {}, '请在15分钟内完成支付，超时将自动取消订单并按拒收处理！'],
    [DIRECT, 'seller', Status.Unpaid, {}, '正在等待买家支付'],
    [DIRECT, 'seller', Status.Cancelled, { StatusRemark: ' ' }, '取消原因：买家未在15分钟内支付，交易取消。'],
    [DIRECT, 'buyer', Status.Cancelled, { StatusRemark: '卖家缺货' }, '取消原因：卖家缺货'],
    [DIRECT, 'buyer', Status.ServiceIntervening, { StatusRemark: '少货' }, '少货'],
  ])('deal type %p, %s, status %p with %j: %s', (deal, side, status, more, tip) => {
    expect(bannerOf(completedOrder(deal, side, status, more), { unpaidMinutes: '15' }, '').tip).toBe(tip);
  });

  test('a countdown has a line of its own for the buyer, and is part of the tip for the seller', () => {
    const shownTo = (side: Side) => bannerOf(completedOrder(DIRECT, side, Status.Shipped), {}, '2时5分');
    expect(shownTo('buyer').countdownLine).toBe('剩2时5分自动确认');
    expect(shownTo('seller').countdownLine).toBeUndefined();
    expect(shownTo('seller').tip).toBe('请您耐心等待买家确认收货，还剩2时5分自动确认收货');
  });
});

describe('the prices', () => {
  const sums = { Price: 88, ServiceFee: 0.1, RedPacketMoney: 8.8, DealPrice: 44 };

  test.each<Case<string>>([
    [DIRECT, 'buyer', Status.Paid, {}, '使用红包：-¥ 8.80 服务费：¥ 0.10 实际支付：¥ 79.30'],
    [
      DIRECT,
      'buyer',
      Status.Unpaid,
      { ServiceFee: 7, BuyInsuranceType: 1, RedPacketMoney: undefined },
      '使用红包：¥ 0.00 交易安全险等服务费：¥ 7.00 实际支付：¥ 0.00',
    ],
    [
      DIRECT,
      'buyer',
      Status.Cancelled,
      { IsRefundRedPacket: true, ServiceFee: 0 },
      '使用红包：-¥ 8.80(已退回) 实际支付：¥ 0.00',
    ],
    [
      DIRECT,
      'buyer',
      Status.PartlyCompleted,
      { BuyInsuranceType: -1 },
      '使用红包：-¥ 8.80 实际成交：¥ 44.00 服务费：¥ 0.10',
    ],
    [DIRECT, 'seller', Status.Paid, {}, '手续费：¥ 0.10'],
    [DIRECT, 'seller', Status.Paid, { ServiceFee: -1 }, '手续费：¥ 0.00'],
    [Deal.Receiving, 'buyer', Status.Paid, {}, '使用红包：-¥ 8.80 手续费：¥ 0.10 实际支付：¥ 79.30'],
  ])('deal type %p, %s, status %p with %j: %s', (deal, side, status, more, rest) => {
    const rows = priceRowsOf(completedOrder(deal, side, status, { ...sums, ...more }));
    expect(rows.map(({ label, amount }) => label + amount).join(' ')).toBe(`订单总额：¥ 88.00 ${rest}`);
  });
});

test('several lines are summed, also where a count comes as a text; coins keep their own quantity', () => {
  const plain = completedOrder(DIRECT, 'buyer', Status.Paid, { NumberDescription: '600万金' });
  const Goods = plain.Goods.flatMap((line) =>
    [1, '2', 3].map((GoodsCount) => ({ ...line, GoodsCount, DealPrice: 0.35 })),
  );
  const named = (Property: string) =>
    withGameInfo({ ...plain, Goods }, [
      {
        LastId: 'S1',
        GoodsTypeId: 'T1',
        GameInfo: {
          GameInfo: { Id: 'G1', Name: '苍穹剑歌' },
          GoodsType: [{ Id: 'T1', Name: Property, Property, IsAll: 1 }],
        },
      },
    ]);

  expect(priceRowsOf(named('装备'))[0]?.amount).toBe('¥ 2.10');
  expect(named('装备').NumberDescription).toBe('6件');
  expect(named('装备').Goods[0]).toMatchObject({ route: '全区全服/装备', countRoutes: '苍穹剑歌' });
  expect(named('游戏币').NumberDescription).toBe('600万金');
});

describe('the rows', () => {
  const ExtendInfo = { RoleName: '霜寒', GoodsNum: '60', DiliveryType: '邮寄', DealAddr: '主城' };
  const taxed = { HanShui: true, DeliverDescription: '63', AfterTaxDescription: '60' };
  const shipper = '交易方式:收货交易 出货角色名称:霜寒 发货方式:邮寄 交易地点:主城 出货数量:60';
  const transferable = { IsSupportTransferAccount: true };
  const account = '交易方式:账号交易 订单数量:1件';

  test.each<Case<string>>([
    [Deal.Coupon, 'buyer', Status.Paid, taxed, '交易方式:商城交易 订单数量:1件 税后数量:60'],
    [Deal.Renewal, 'buyer', Status.Paid, taxed, ''],
    [
      Deal.PointCard,
      'buyer',
      Status.Paid,
      { ExtendInfo },
      '充值游戏账号:霜寒 充值数量:60 交易方式:点卡 订单数量:1件',
    ],
    [
      Deal.PointCard,
      'buyer',
      Status.Paid,
      { ExtendInfo: { GoodsNum: '60' } },
      '充值数量:60 交易方式:点卡 订单数量:1件',
    ],
    [Deal.Receiving, 'buyer', Status.Paid, { ExtendInfo, ...taxed }, `${shipper} 应发数量:63 税后数量:60`],
    [Deal.Receiving, 'seller', Status.Paid, { ExtendInfo, ...taxed }, `${shipper} 应发数量:63`],
    [Deal.Receiving, 'buyer', Status.AwaitingReview, { ExtendInfo }, '交易方式:收货交易 订单数量:1件'],
    [Deal.Account, 'buyer', Status.Paid, transferable, `${account} 选择是否过户:否+`],
    [
      Deal.Account,
      'buyer',
      Status.Paid,
      { ...transferable, IsTransferAccount: true },
      `${account} 选择是否过户:是`,
    ],
    [Deal.Account, 'buyer', Status.Unpaid, transferable, account],
    [Deal.Account, 'seller', Status.Paid, transferable, account],
  ])('deal type %p, %s, status %p with %j: %s', (deal, side, status, more, expected) => {
    const rows = infoRowsOf(completedOrder(deal, side, status, more));
    const read = rows.map((row) => `${row.FldName}${row.Value}${row.IsTransferAccount ? '+' : ''}`);
    expect(read.join(' ')).toBe(expected);
  });

  test.each<Case<boolean>>([
    [Deal.Account, 'buyer', Status.Paid, {}, true],
    [Deal.Account, 'buyer', Status.Paid, { gameId: '' }, false],
    [Deal.Account, 'seller', Status.Paid, {}, false],
    [Deal.SellerDelivery, 'seller', Status.Paid, {}, false],
    [DIRECT, 'seller', Status.Paid, {}, true],
    [DIRECT, 'seller', Status.Cancelled, {}, false],
    [Deal.SellerDirect, 'seller', Status.Cancelled, {}, true],
    [Deal.Receiving, 'buyer', Status.Cancelled, {}, true],
    [Deal.Receiving, 'buyer', Status.Unpaid, {}, false],
    [Deal.Receiving, 'seller', Status.AwaitingReview, {}, false],
  ])('deal type %p, %s, status %p with %j sees what was filled in: %p', (deal, side, status, more, sees) => {
    expect(showsFormValues(completedOrder(deal, side, status, more))).toBe(sees);
  });

  test.each<Case<boolean>>([
    ...[Status.Shipped, Status.ServiceIntervening, Status.Completed, Status.PartlyCompleted].map(
      (status): Case<boolean> => [DIRECT, 'buyer', status, {}, true],
    ),
    [DIRECT, 'buyer', Status.Cancelled, {}, false],
    [DIRECT, 'buyer', Status.Shipped, { isGameIcom: true }, false],
    [DIRECT, 'buyer', Status.Paid, {}, false],
    [DIRECT, 'seller', Status.Shipped, {}, false],
  ])('deal type %p, %s, status %p with %j may fetch sent goods: %p', (deal, side, status, more, may) => {
    expect(hasReceiptLines(completedOrder(deal, side, status, { IsAutoSend: true, ...more }))).toBe(may);
  });
});

test.each([
  [Verdict.Yes, ['已绑定', '可改', '允许转区']],
  [Verdict.No, ['未实名', '不允许', '没有绑定']],
  [Verdict.None, ['', '已', '不', '允许', '没有', '正常']],
])('the verdict %p is that of %j', (verdict, findings) => {
  expect(findings.map(getSafeVerifyType)).toEqual(findings.map(() => verdict));
});

test.each([
  [DIRECT, ReasonKind.Cancellation, 10.5, ['买家']],
  [DIRECT, ReasonKind.Cancellation, 11, ['买家', '卖家']],
  [DIRECT, ReasonKind.Cancellation, -2, ['买家', '卖家']],
  [DIRECT, ReasonKind.Intervention, 5, ['买家', '卖家']],
  [Deal.Receiving, ReasonKind.Cancellation, 5, ['买家', '卖家']],
])('deal type %p, reasons of kind %p, %p minutes after paying: %j', (deal, kind, minutes, offered) => {
  const PayTime = dayjs()
    .subtract(minutes * 60, 'second')
    .format('YYYY-MM-DD HH:mm:ss');
  const groups = ['买家', '卖家'].map((GroupName) => ({ GroupName, Items: [] }));
  const found = reasonsOffered(completedOrder(deal, 'buyer', Status.Paid, { PayTime }), kind, groups);
  expect(found.map(({ GroupName }) => GroupName)).toEqual(offered);
});
