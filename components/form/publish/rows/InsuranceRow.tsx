/*
 * Offers the form's insurance for the price in the draft and stores what the seller picks. The id
 * and the fee are entered together, so the draft does not pair one insurance with the fee of
 * another. The tips icon loads its explanation on demand, while the notice opens a protocol sheet.
 */
import { usePublishDraft } from '#/components/form/publish/draftStore';
import { FormInsurance } from '#/components/form/publish/inputs/FormInsurance';
import { useShowProtocol } from '#/components/form/publish/page/ProtocolSheet';
import { useShowTip } from '#/components/form/publish/page/TipAlert';
import type { TradeForm } from '#/components/form/publish/tradeForm';
import { isPositive } from '#/core/publish/priceRules';
import { getInsuredDesc } from '#/core/queries/insurance';

/** The insurance offered at the price that has been entered. */
export function InsuranceRow({ form }: { form: TradeForm }) {
  const price = usePublishDraft(form, ({ draft }) => draft.price);
  const chosen = usePublishDraft(form, ({ draft }) => draft.selectedInsuranceId);
  const showTip = useShowTip();
  const showProtocol = useShowProtocol();
  // Stands below the hooks, which must run in the same order on each render, also while the row is
  // hidden.
  if (!isPositive(price) || form.insurance.length === 0) return null;

  async function explain() {
    const page = await getInsuredDesc();
    if (page) showTip({ page });
  }

  return (
    <FormInsurance
      insuranceList={form.insurance}
      totalPrice={price}
      selectedInsuranceId={chosen}
      onCompletion={(selectedInsuranceId, insuranceFee) =>
        form.draft.enter({ selectedInsuranceId, insuranceFee })
      }
      tapTipsIcon={explain}
      tapInsuranceNotice={() => showProtocol('购买须知')}
    />
  );
}
