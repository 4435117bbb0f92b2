/*
 * Keeps one list of merchant records for the world and moves each record through its statuses. An
 * application or a top-up is only a payment request; its callback changes the records once the
 * money has arrived. Requests to leave, decisions and their acknowledgement act on a record
 * directly, and hand the deposit back through the user's funds where it is due. Refusals are
 * returned as values, while a step that succeeds mostly returns undefined.
 */
import {
  ApplyRefusalCode,
  ExitRefusalCode,
  type MerchantApplication,
  MerchantCertStatus as Status,
} from '#/core/api/merchant/certificate';
import { MerchantType, OpenStatus } from '#/core/api/merchant/merchantInfo';
import { OrderDealType } from '#/core/api/order/codes';
import { refuse } from '#/sandbox/gateway/refusal';
import { said } from '#/sandbox/world/chats/content';
import type { Group } from '#/sandbox/world/chats/record';
import type { Clock } from '#/sandbox/world/clock';
import type { Ids } from '#/sandbox/world/ids';
import type { createMarket } from '#/sandbox/world/market';
import { CATEGORY_FEE, newCategory } from '#/sandbox/world/merchants/categories';
import { KINDS, kindOf, type MerchantKind } from '#/sandbox/world/merchants/kinds';
import { isHeld, type Merchant } from '#/sandbox/world/merchants/record';
import { sum } from '#/sandbox/world/money';
import type { Order } from '#/sandbox/world/orders/record';
import { ENDED } from '#/sandbox/world/orders/stages';
import type { User } from '#/sandbox/world/users';

type Market = Pick<ReturnType<typeof createMarket>, 'funds' | 'payments' | 'orders' | 'chats'>;

const nothingToReview = () => refuse('当前没有待审核的申请');

/**
 * Kinds without a deal type add undefined here, which matches no order that has a deal type.
 */
const OWN_DEALS = KINDS.map(({ dealType }) => dealType);

/**
 * A receiving merchant buys, so the buyer is compared there and the seller otherwise. Kinds
 * without a deal type share the remaining ones: an open order of such a type counts for an account
 * merchant and an equipment merchant alike if one user is both.
 */
function isBusinessOf({ kind, userId }: Merchant, { dealType, buyerId, sellerId }: Order) {
  const merchantId = dealType === OrderDealType.Receiving ? buyerId : sellerId;
  return (
    merchantId === userId && (kind.dealType ? dealType === kind.dealType : !OWN_DEALS.includes(dealType))
  );
}

/** Who is a merchant of which kind. Nobody is until they have applied. */
export function createMerchants(clock: Clock, ids: Ids, { funds, payments, orders, chats }: Market) {
  // Closures below share this array and its records. Changes are made in place, so a record that a
  // caller holds shows its later statuses too.
  const merchants: Merchant[] = [];

  const of = (userId: string) => merchants.filter((merchant) => merchant.userId === userId);
  const get = (user: User, code: number) => of(user.id).find(({ kind }) => kind.code === code);

  function remove(merchant: Merchant) {
    // The record must still be in the list: for a missing one indexOf gives -1, and splice would
    // take out the last merchant.
    merchants.splice(merchants.indexOf(merchant), 1);
    return undefined;
  }

  // Details override the defaults, so a seeded deposit of 180 wins over the kind's 500. Duplicates
  // are not checked here; since a lookup by kind returns the first match, callers must keep to one
  // record per user and kind.
  function add(userId: string, kind: MerchantKind, details: Partial<Merchant> = {}): Merchant {
    const merchant: Merchant = {
      userId,
      kind,
      status: Status.DepositPaid,
      remark: '',
      openStatus: OpenStatus.Open,
      suspension: '',
      shopName: '',
      logo: '',
      deposit: kind.deposit,
      greeting: '',
      warnings: 0,
      expiresOn: clock.ahead(365, 'day').slice(0, 10),
      categories: [],
      requested: [],
      news: { leaving: false, categories: false },
      ...details,
    };
    merchants.push(merchant);
    return merchant;
  }

  function returnDeposit(merchant: Merchant) {
    const { userId, deposit, kind } = merchant;
    // Cleared on the record, so that returning it again would move 0. The amount is what the
    // record holds, top-ups included: 300 with 50 added gives back 350.
    merchant.deposit = 0;
    funds.move(userId, 'balance', deposit, { type: '退还保证金', remark: kind.name });
  }

  return {
    all: (): readonly Merchant[] => merchants,
    of,
    get,
    add,
    isMerchant: (userId: string) => of(userId).some(isHeld),
    /** The user as that kind of merchant, if they may act as one. */
    held(user: User, code: number) {
      const merchant = get(user, code);
      return merchant && isHeld(merchant) ? merchant : undefined;
    },

    /** Posts a recycle merchant's greeting in a chat that has just been opened. */
    greet(group: Group, merchantId: string) {
      // An empty greeting posts nothing, just like having no active recycle merchant.
      const greeting = of(merchantId).find(
        (merchant) => isHeld(merchant) && merchant.kind.isRecycler,
      )?.greeting;
      if (greeting) chats.post(group, merchantId, said(greeting));
    },

    /** Returns the payment for an application, which takes effect once it has been paid. */
    requestApplication(user: User, application: MerchantApplication) {
      const { merchantName, logoImgUrl, ranges, ReturnUrl } = application;
      const kind = kindOf(Number(application.merchantType));
      if (!kind) return refuse('暂不支持申请此类商家');
      if (kind.code === MerchantType.Mall && ranges.length === 0) return refuse('请至少选择一个经营类目');
      // Looked up anew on each call, because the record can change between the request and its
      // payment.
      const former = () => get(user, kind.code);
      // A merchant who has left can apply again, even before having acknowledged the exit.
      const obstacle = () =>
        (former()?.status ?? Status.Exited) === Status.Exited
          ? undefined
          : refuse('您已申请过此类商家', ApplyRefusalCode.AlreadyApplied);
      // The obstacle is checked now and also handed to the payment, since two applications can be
      // requested before one is paid. A receiving merchant without ranges owes 300 + 0 yuan; each
      // range adds one category fee.
      return (
        obstacle() ??
        payments.request({
          payerId: user.id,
          amount: sum(kind.deposit, ranges.length * CATEGORY_FEE),
          purpose: '商家保证金',
          businessId: `SJ${2025031800000 + ids.next('merchant application')}`,
          returnUrl: ReturnUrl,
          obstacle,
          onPaid() {
            // The exited record has to go first, or lookups by kind would keep finding it instead
            // of the new one.
            const left = former();
            if (left) remove(left);
            add(user.id, kind, {
              status: kind.isReviewed ? Status.Waiting : Status.DepositPaid,
              shopName: merchantName,
              logo: logoImgUrl,
              categories: ranges.map((choice) => newCategory(ids, choice)),
            });
          },
        })
      );
    },

    cancelApplication(merchant: Merchant) {
      // Only reviewed kinds ever wait after paying; the others become merchants at once and have
      // to apply to leave.
      if (merchant.status !== Status.Waiting) return refuse('申请已审核，无法撤销');
      returnDeposit(merchant);
      return remove(merchant);
    },

    /** Any deposit can be topped up, not only one below what the kind asks for. */
    requestDeposit(merchant: Merchant, amount: number, returnUrl = '') {
      // Written as a negation so that NaN is refused as well as amounts below 1.
      if (!(amount >= 1)) return refuse('补交金额有误');
      return payments.request({
        payerId: merchant.userId,
        amount,
        purpose: '补交保证金',
        businessId: `BZ${2025031800000 + ids.next('deposit payment')}`,
        returnUrl,
        // Asked about the record as it is at payment. Without this, money could be added to a
        // merchant whose deposit has already been returned.
        obstacle: () => (isHeld(merchant) ? undefined : refuse('您已不是此类商家')),
        onPaid() {
          merchant.deposit = sum(merchant.deposit, amount);
        },
      });
    },

    // An earlier refusal does not prevent a new attempt, since a merchant in that state is still
    // held. The deposit stays put until the exit is approved.
    applyToLeave(merchant: Merchant) {
      if (!isHeld(merchant) || merchant.status === Status.ExitApplied) return refuse('当前状态无法申请退出');
      const isOpen = (order: Order) => !ENDED.includes(order.status) && isBusinessOf(merchant, order);
      if (orders.all().some(isOpen)) return refuse('您还有未完成的商家订单', ExitRefusalCode.OpenOrders);
      merchant.status = Status.ExitApplied;
      return undefined;
    },

    cancelLeaving(merchant: Merchant) {
      if (merchant.status !== Status.ExitApplied) return refuse('退出申请已审核，无法撤销');
      // Goes back to the normal status even if an earlier exit had been refused and not yet
      // acknowledged.
      merchant.status = Status.DepositPaid;
      return undefined;
    },

    /**
     * Call when the user has seen a decision. A merchant who was not allowed to leave stays a merchant. A user who was
     * refused as a merchant, or has left, can apply again.
     */
    acknowledge(merchant: Merchant) {
      merchant.news.leaving = false;
      if (merchant.status === Status.ExitRefused) merchant.status = Status.DepositPaid;
      // Removing a refused record is what makes a new application possible, as the obstacle lets
      // only a missing or exited one pass.
      return [Status.Refused, Status.Exited].includes(merchant.status) ? remove(merchant) : undefined;
    },

    // Serves both reviews, and the status tells which: a waiting applicant becomes a merchant and
    // the deposit stays, while a leaving merchant exits and gets it back.
    approve(merchant: Merchant) {
      if (merchant.status === Status.Waiting) {
        merchant.status = Status.DepositPaid;
        return undefined;
      }
      if (merchant.status !== Status.ExitApplied) return nothingToReview();
      merchant.status = Status.Exited;
      merchant.news.leaving = true;
      return returnDeposit(merchant);
    },

    // Refusing an applicant returns the deposit, but the record remains until it is acknowledged.
    // Refusing an exit keeps the deposit and leaves the user an active merchant.
    reject(merchant: Merchant, remark: string) {
      if (merchant.status === Status.Waiting) {
        merchant.status = Status.Refused;
        returnDeposit(merchant);
      } else if (merchant.status === Status.ExitApplied) {
        merchant.status = Status.ExitRefused;
        merchant.news.leaving = true;
      } else return nothingToReview();
      // Reached only after one of the two decisions, so a call without anything to review leaves
      // the old remark alone.
      merchant.remark = remark;
      return undefined;
    },
  };
}

export type Merchants = ReturnType<typeof createMerchants>;
