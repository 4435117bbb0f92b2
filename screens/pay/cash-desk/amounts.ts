import { type CashierPayInfo, PayType, type PayTypeOption } from '#/core/api/newpay/cashier';
import { accAdd, accDiv, accMul, accSub } from '#/core/money/arithmetic';
import type { Amount } from '#/core/money/decimal';
import { mathRound } from '#/core/money/format';

/** The `payType` for paying with diamonds, or with the balance, alone. No row of the service has this code. */
export const OWN_FUNDS = 0;

const ALIPAY_FAMILY = [PayType.Alipay, PayType.Huabei, PayType.HuabeiInstalments];
/** Pay types that the service lists for other clients. */
const DROPPED_TYPES = [6, 7];
const INSTALMENTS = 3;

/** The pay information, with the user's funds and the pay types always set. */
export interface PayInfo extends CashierPayInfo {
  LeftMoney: number;
  PayTypes: PayTypeOption[];
}

export interface Selection {
  payType: number;
  /** All own funds are used, and `payType` pays the rest. Once on, the user can't switch this off. */
  combined: boolean;
  /** The app chose the type when combined payment began; the user has not picked one yet. */
  isPreset?: boolean;
}

export interface Quote {
  /** What the user pays in all: with the fee, less the coupon. */
  total: string;
  /** In a combined payment, what the selected type pays, with its fee. */
  otherPart: string;
  /** What the coupon takes off, while it applies. */
  saving?: Amount;
  remark: string;
  buttonText: string;
  enabled: boolean;
}

export const money = (amount: Amount) => mathRound(amount, 2);

/** Returns `undefined` for an answer without an amount, which must never be paid. */
export function preparePayInfo(answer: CashierPayInfo | null | undefined): PayInfo | undefined {
  const total = Number(answer?.TotalPayMoney ?? Number.NaN);
  if (!answer || !Number.isFinite(total)) return undefined;
  return {
    ...answer,
    TotalPayMoney: total,
    LeftMoney: Math.max(0, Number(answer.LeftMoney) || 0),
    PayTypes: (answer.PayTypes ?? []).filter((row) => !DROPPED_TYPES.includes(row.PayType)),
  };
}

export const rowOf = (info: PayInfo, payType: number) => info.PayTypes.find((row) => row.PayType === payType);

export function initialSelection({ LeftMoney, PayTypes }: PayInfo): Selection {
  const usesOwnFunds = LeftMoney !== 0 || PayTypes.length === 0;
  return {
    payType: usesOwnFunds ? OWN_FUNDS : Math.min(...PayTypes.map((row) => row.PayType)),
    combined: false,
  };
}

/** Whether the chosen way to pay still exists. If not, submit nothing: a request without a type charges own funds. */
export const isOffered = (info: PayInfo, { payType }: Selection) =>
  payType === OWN_FUNDS || rowOf(info, payType) !== undefined;

export const ownFundsFallShort = (info: PayInfo) => info.TotalPayMoney > info.LeftMoney;

/** What a payment takes from the user's own funds. */
export function ownShareOf({
  info,
  selection: { payType, combined },
}: {
  info: PayInfo;
  selection: Selection;
}) {
  if (combined) return info.LeftMoney;
  return payType === OWN_FUNDS ? info.TotalPayMoney : 0;
}

/** `undefined` if there is no type to combine own funds with. */
export function combinedSelection({ PayTypes: [first] }: PayInfo): Selection | undefined {
  return first && { payType: first.PayType, combined: true, isPreset: true };
}

/** A list with an Alipay type starts folded, which hides WeChat. */
export function foldOf({ PayTypes }: PayInfo, isUnfolded: boolean, { payType }: Selection) {
  const otherTypes = PayTypes.map((row) => row.PayType).filter((code) => !ALIPAY_FAMILY.includes(code));
  const folded = !isUnfolded && otherTypes.length < PayTypes.length && payType !== PayType.WeChat;
  return { folded, offersMore: folded && (otherTypes.length > 1 || otherTypes.includes(PayType.WeChat)) };
}

export const limitMessage = ({ IsCharge }: PayInfo) =>
  IsCharge
    ? '超出限额后，请选择其它方式支付，或通过分多次兑换钻石。'
    : '超出限额后，请选择其它方式支付，或通过分多次兑换钻石，然后使用钻石支付。';

/** What a type other than own funds has to pay, before its fee. */
const carriedAmount = (info: PayInfo, combined: boolean) =>
  combined ? Number(accSub(info.TotalPayMoney, info.LeftMoney)) : info.TotalPayMoney;

const limitOf = (row: PayTypeOption) => row.PayMaxMoney ?? Number.POSITIVE_INFINITY;

/** The figures beside a pay type. */
export function rowFigures(info: PayInfo, row: PayTypeOption, combined: boolean) {
  const carried = carriedAmount(info, combined);
  const isCard = row.PayType === PayType.BankCard;
  const fee = row.FeeRate && !isCard ? accMul(carried, row.FeeRate) : undefined;
  const hasInstalments = fee !== undefined && row.PayType === PayType.HuabeiInstalments;
  return {
    isOverLimit: combined && !isCard ? limitOf(row) <= carried : limitOf(row) < carried,
    fee: fee === undefined ? undefined : money(fee),
    instalment: hasInstalments ? money(accDiv(accAdd(carried, fee), INSTALMENTS)) : undefined,
  };
}

function couponSaving({ UserCoupon: coupon, TotalPayMoney }: PayInfo) {
  const applies = coupon?.CouponIsShow && TotalPayMoney >= Number(coupon.CouponSpendMoney);
  return applies ? coupon.CouponSaveMoney : undefined;
}

/** What a selection costs, and whether it may be paid. */
export function quoteOf(info: PayInfo, { payType, combined, isPreset }: Selection): Quote {
  const row = rowOf(info, payType);
  const carried = carriedAmount(info, combined);
  const isCard = payType === PayType.BankCard;
  const fee = accMul(carried, isCard && !isPreset ? 0 : (row?.FeeRate ?? 0));
  const otherPart = accAdd(carried, fee);
  const isOverLimit = row !== undefined && otherPart > limitOf(row);
  const saving = isCard && !combined && !isOverLimit ? couponSaving(info) : undefined;
  const total = money(accSub(accAdd(info.TotalPayMoney, fee), saving ?? 0));
  const feeRemark = fee !== 0 || isPreset ? (row?.FeeRemark ?? '') : '';

  return {
    total,
    otherPart: money(combined ? otherPart : 0),
    saving,
    remark: isOverLimit ? limitMessage(info) : feeRemark,
    buttonText: combined ? `组合共支付¥ ${total}` : '立即支付',
    enabled: !isOverLimit,
  };
}
