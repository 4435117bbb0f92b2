import { getDealStatus } from '#/core/orders/dealStatus';
import { getDealType, getGoodsType, getPublishGoodsType, handleDealType } from '#/core/orders/dealTypeWords';
import { getGoodsStr, getLastTime, getOrderStr } from '#/core/orders/statusWords';

test.each([
  [null, '等待处理', '等待处理', '等待处理'],
  [0, '', '待确认', ''],
  ['0', '', '', ''],
  [5, '验证账号', '卖家同意', '商品过期'],
  ['26', '部分完成', '', ''],
])('the words for status %p of an order, a bid and a goods item', (status, ...words) => {
  expect([getOrderStr(status), getOrderStr(status, true), getGoodsStr(status)]).toEqual(words);
});

test('the time for which goods stay at the top of the lists is written in hours and minutes', () => {
  expect([0, 30, 1800, 3600, 3690].map(getLastTime)).toEqual([
    '00小时00分钟',
    '0小时0分钟',
    '0小时30分钟',
    '1小时00分钟',
    '1小时1分钟',
  ]);
});

test('deal types and goods types have their words', () => {
  expect(['10', 13].map(handleDealType)).toEqual(['商城交易', undefined]);
  expect([getGoodsType('-1'), getGoodsType('9'), getPublishGoodsType('7')]).toEqual([
    '我购买的商品',
    '',
    '续充商品',
  ]);
  expect(getDealType(6)).toContain('买卖双方');
});

test.each([
  [{ Status: 1, StatusRemark: '备注' }, '交易成功', 1, '感谢使用'],
  [{ Status: 3, StatusRemark: '卖家缺货' }, '交易取消', 2, '卖家缺货'],
  [{ Status: 25, StatusRemark: '少货' }, '客服介入', 1, '少货'],
  [{ Status: 4, DealType: '5', CurrentRole: 2 }, '等待收货方付款', 3, '我已登录游戏'],
  [{ Status: 4, DealType: 5, CurrentRole: 1 }, '等待收货方付款', 3, '^$'],
  [{ Status: 4, DealType: 1 }, '等待买家付款', 3, '^$'],
  [{ Status: 2, DealType: 7, CurrentRole: 1 }, '订单支付成功', 1, '登录游戏为您发货'],
  [{ Status: 2, DealType: 10, IsTrusteeship: true }, '订单支付成功', 1, '上号为您发货'],
  [{ Status: 2, DealType: 4, CurrentRole: 2 }, '订单支付成功', 1, '请上传发货截图'],
  [{ Status: 2, DealType: 12, CurrentRole: 2 }, '订单支付成功', 1, '请先上传发货截图'],
  [{ Status: 11, DealType: 5, CurrentRole: 2 }, '卖家发货完成', 1, '等待收货方'],
  [{ Status: 16, DealType: 3, CurrentRole: 2 }, '账号截图完成', 1, '^等待买家查看'],
  [{ Status: 16, DealType: 1, CurrentRole: 1 }, '截图完成', 1, '^$'],
  [{ Status: 28, CurrentRole: 1 }, '等待出库', 3, '等待出库'],
  [{ Status: 99 }, '', 1, '^$'],
  [undefined, '', 1, '^$'],
])('the header of %j', (order, msg, iconName, tip) => {
  expect(getDealStatus(order)).toEqual({ msg, iconName, tip: expect.stringMatching(tip) });
});
