/*
 * Fills a new world with merchants in various states, so that screens have active, waiting,
 * refused and departed ones to show. Each entry names a kind and the fields that differ from a
 * fresh merchant, and the loop adds it straight to the list. No application is paid for on the
 * way, so an entry has to state for itself what a real process would have changed, such as a
 * deposit of 0 after an exit.
 */
import { MerchantCertStatus as Status } from '#/core/api/merchant/certificate';
import { MerchantType, OpenStatus } from '#/core/api/merchant/merchantInfo';
import { pictures } from '#/sandbox/art/pictures';
import {
  ACCOUNT_MERCHANT,
  EQUIPMENT_MERCHANT,
  kindOf,
  RECYCLE_MERCHANT,
  TOP_UP_MERCHANT,
} from '#/sandbox/world/merchants/kinds';
import type { Merchants } from '#/sandbox/world/merchants/merchants';
import type { Merchant } from '#/sandbox/world/merchants/record';
import type { Users } from '#/sandbox/world/users';

type Seed = [code: number, details?: Partial<Merchant>];

/** By handle, in the order in which they were applied for. */
const SEEDS: Record<string, Seed[]> = {
  merchant: [
    [MerchantType.Mall, { warnings: 1 }],
    [MerchantType.Receiving],
    [MerchantType.CouponMall, { deposit: 180 }],
  ],
  trader: [
    [TOP_UP_MERCHANT],
    [ACCOUNT_MERCHANT, { status: Status.ExitRefused, remark: '您还有未处理的售后申请。' }],
    [EQUIPMENT_MERCHANT, { openStatus: OpenStatus.Resting }],
    [RECYCLE_MERCHANT, { greeting: '您好，请发一下账号的区服和截图，马上为您估价。' }],
    [MerchantType.Mall],
    [
      MerchantType.Receiving,
      { openStatus: OpenStatus.Suspended, suspension: '多次超时未付款，暂停服务7天。', warnings: 3 },
    ],
  ],
  seller: [
    [ACCOUNT_MERCHANT, { status: Status.Waiting }],
    [EQUIPMENT_MERCHANT, { status: Status.Exited, deposit: 0, news: { leaving: true, categories: false } }],
    [
      TOP_UP_MERCHANT,
      { status: Status.Refused, deposit: 0, remark: '店铺简介过于简单，请补充经营范围与经验。' },
    ],
  ],
  'frozen-seller': [[TOP_UP_MERCHANT]],
};

export function seedMerchants(merchants: Merchants, users: Users) {
  for (const [handle, seeds] of Object.entries(SEEDS)) {
    const { id, nickname } = users.named(handle);
    for (const [code, details] of seeds) {
      const kind = kindOf(code);
      // The details come last and so win over the nickname and avatar; an entry without any leaves
      // both, and the kind's full deposit, in place.
      if (kind) merchants.add(id, kind, { shopName: nickname, logo: pictures.avatar(nickname), ...details });
    }
  }
}
