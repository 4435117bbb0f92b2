import { type MerchantRange, RangeStatus } from '#/core/api/merchant/ranges';

/** How far the application for further categories has got. Undefined while there are categories to choose. */
export function auditStateOf(rows: readonly MerchantRange[]) {
  if (rows.some(({ Status }) => Status === RangeStatus.Unpaid)) return undefined;
  return rows.at(-1)?.Status;
}

/** Whether there are categories to choose. */
export const mayChoose = (rows: readonly MerchantRange[]) => {
  const state = auditStateOf(rows);
  return state === undefined || !(state in WORDS);
};

const WORDS: Partial<Record<RangeStatus, string>> = {
  [RangeStatus.Waiting]: '等待审核',
  [RangeStatus.Approved]: '审核成功',
  [RangeStatus.Refused]: '审核失败',
};

export const statusWord = (status: RangeStatus | undefined) => (status && WORDS[status]) || '支付押金';
