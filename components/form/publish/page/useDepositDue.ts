import type { DraftStore } from '#/components/form/publish/draftStore';
import { usePublishDraft } from '#/components/form/publish/draftStore';
import type { EditShop, PublishShop } from '#/core/api/goods/publishing';
import { accMul } from '#/core/money/arithmetic';

interface DepositForm {
  draft: DraftStore;
  shop: PublishShop;
  /** The goods that are edited. */
  stored?: EditShop | null;
}

/** The deposit to pay before the goods are listed. If edited goods already have a deposit, only added pieces count. */
export function useDepositDue(form: DepositForm) {
  const { CashModel } = form.shop;
  const { GoodsInfo, TradeSeleteItems } = form.stored ?? {};
  const paidFor = TradeSeleteItems?.IsCash ? (GoodsInfo?.Count ?? 1) : 0;
  const due = usePublishDraft(form, ({ draft }) => (draft.isOpenDeposit ? Number(draft.count) - paidFor : 0));
  return accMul(CashModel?.CashMoney ?? 0, Math.max(due, 0));
}
