import type { MerchantCertStatus } from '#/core/api/merchant/certificate';
import { Destination, readKind, refusalReason } from './kindRows';

const { Application, Exit, Centre } = Destination;

test.each([
  [undefined, 3, '立即申请', Application],
  ['' as const, 3, '立即申请', Application],
  [0, 8, '等待审核', Application],
  [2, 8, '审核失败', Application],
  [3, 8, '已付押金', Centre],
  [4, 8, '', Centre],
  [6, 8, '撤销成功', Exit],
  [7, 8, '撤销失败', Centre],
  [10, 8, '商家休息', Centre],
  [11, 8, '', Centre],
])('status %p is of kind %p, says "%s" and leads to %p', (Status, kind, word, leadsTo) => {
  const row = { Id: 3, MerchantType: 8, Status: Status as MerchantCertStatus | '' };
  expect(readKind(row)).toMatchObject({ kind, word, leadsTo });
});

test.each([
  [[2, 1], '1. 您的卖家信用暂不符合入驻条件\n2. 您的卖家成交率过低'],
  [[1], '您的卖家信用暂不符合入驻条件'],
  [[2, 9], '您的卖家成交率过低'],
  [[], ''],
  [undefined, ''],
])('the reasons %p read %p', (codes, text) => expect(refusalReason(codes)).toBe(text));
