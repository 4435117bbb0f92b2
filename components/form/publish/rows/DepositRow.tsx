/*
 * Shows the deposit switch for a sale and writes each change straight to the form's draft, from
 * which the shown state is read back. The shop decides whether the switch is forced and supplies
 * the deposit amount, which may be absent; the tips icon opens the deposit tip.
 */
import { usePublishDraft } from '#/components/form/publish/draftStore';
import { FormSwitcher } from '#/components/form/publish/inputs/FormSwitcher';
import { useShowTip } from '#/components/form/publish/page/TipAlert';
import { TIPS } from '#/components/form/publish/page/tips';
import type { TradeForm } from '#/components/form/publish/tradeForm';
import { isDepositForced } from '#/core/publish/draft';

/** The deposit that buyers get if the seller causes the order to be cancelled. */
export function DepositRow({ form }: { form: TradeForm }) {
  const isOn = usePublishDraft(form, ({ draft }) => draft.isOpenDeposit);
  const showTip = useShowTip();
  return (
    <FormSwitcher
      title="押金赔付"
      open={isOn}
      forceState={isDepositForced(form.shop)}
      deposit={form.shop.CashModel?.CashMoney}
      showTipsIcon
      tapDefaultTips={() => showTip(TIPS.deposit)}
      switcherChanged={(isOpenDeposit) => form.draft.enter({ isOpenDeposit })}
    />
  );
}
