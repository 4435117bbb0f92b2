/*
 * Shows a switch for price reduction requests whose state comes from the draft and whose changes
 * go back into it, so the row keeps no copy of its own. The tips icon opens the matching
 * explanation.
 */
import { usePublishDraft } from '#/components/form/publish/draftStore';
import { FormSwitcher } from '#/components/form/publish/inputs/FormSwitcher';
import { useShowTip } from '#/components/form/publish/page/TipAlert';
import { TIPS } from '#/components/form/publish/page/tips';
import type { TradeForm } from '#/components/form/publish/tradeForm';

/** Whether buyers may ask for a lower price. */
export function PriceReductionRow({ form }: { form: TradeForm }) {
  const isOn = usePublishDraft(form, ({ draft }) => draft.allowPriceReduction);
  const showTip = useShowTip();
  return (
    <FormSwitcher
      title="允许求降价"
      open={isOn}
      showTipsIcon
      tapDefaultTips={() => showTip(TIPS.priceReduction)}
      switcherChanged={(allowPriceReduction) => form.draft.enter({ allowPriceReduction })}
    />
  );
}
