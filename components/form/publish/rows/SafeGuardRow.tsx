/*
 * Combines a switch for holding the money back with a choice of how long, both kept in the draft.
 * Switching on selects the first option, index 0, and switching off clears the index. Where the
 * shop forces the safeguard, a tapped option is not stored, and the row is rebuilt to show the
 * stored one again.
 */
import { useState } from 'react';
import { usePublishDraft } from '#/components/form/publish/draftStore';
import { FormOptionsWithSwitcher } from '#/components/form/publish/inputs/FormOptionsWithSwitcher';
import { useShowTip } from '#/components/form/publish/page/TipAlert';
import { TIPS } from '#/components/form/publish/page/tips';
import type { TradeForm } from '#/components/form/publish/tradeForm';
import type { SafeGuardOption } from '#/core/api/goods/publishing';
import { handlePassDay, isSafeGuardForced, safeGuardOptions } from '#/core/publish/safeGuard';

interface SafeGuardRowProps {
  form: TradeForm;
  /**
   * Writes the label of an option. The labels keep the order of the options, since the draft
   * stores an index into them.
   */
  textOf?: (option: SafeGuardOption) => string;
}

/** Whether the money of a sale is held back, and for how long. */
export function SafeGuardRow({ form, textOf = handlePassDay }: SafeGuardRowProps) {
  const { shop, draft } = form;
  const isOn = usePublishDraft(form, (state) => state.draft.safeGuardOn);
  const chosen = usePublishDraft(form, (state) => state.draft.safeGuardIndex);
  // Counts the taps on an option while the safeguard is forced. The count serves as the row's key,
  // so going from 0 to 1 mounts a fresh row.
  const [refusals, setRefusals] = useState(0);
  const showTip = useShowTip();
  const options = safeGuardOptions(shop);
  const isForced = isSafeGuardForced(shop);
  if (options.length === 0) return null;

  return (
    <FormOptionsWithSwitcher
      // The row highlights a tapped option by itself. A new key returns the highlight to the forced option.
      key={refusals}
      title="安全保障"
      dataSource={options.map(textOf)}
      open={isOn}
      defaultIndex={chosen}
      forceState={isForced}
      showTipsIcon
      tapTipsIcon={() => showTip(TIPS.safeGuard)}
      switcherChanged={(on) => draft.enter({ safeGuardOn: on, safeGuardIndex: on ? 0 : undefined })}
      onCompleteSelect={(_section, _row, index) =>
        isForced ? setRefusals((count) => count + 1) : draft.enter({ safeGuardIndex: index })
      }
    />
  );
}
