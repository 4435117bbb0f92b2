/*
 * Shows the trade hours and lets the seller change them in two stages. A tap opens a grid of
 * options; an option with hours of its own is stored directly, while another one opens the wheel
 * picker, which stores the hours itself. Both stages work on the same tradeHours in the draft,
 * from which the label is made.
 */
import { useRef, useState } from 'react';
import { usePublishDraft } from '#/components/form/publish/draftStore';
import { useShowTip } from '#/components/form/publish/page/TipAlert';
import { TIPS } from '#/components/form/publish/page/tips';
import type { TradeForm } from '#/components/form/publish/tradeForm';
import { FormInput } from '#/components/form/rows/FormInput';
import { rowStyles } from '#/components/form/rows/rowStyles';
import {
  FormGridSelectModal,
  type FormGridSelectModalHandle,
} from '#/components/form/sheets/FormGridSelectModal';
import { dismissKeyboard } from '#/core/platform/keyboard';
import { hoursOfOption, TRADE_HOUR_OPTIONS, tradeHoursLabel } from '#/core/publish/tradeHours';
import { TradeHoursPicker } from './TradeHoursPicker';

const TITLE = '方便交易时间';

/** The hours between which the goods are on sale. */
export function TradeHoursRow({ form }: { form: TradeForm }) {
  const hours = usePublishDraft(form, ({ draft }) => draft.tradeHours);
  const [isTurning, setTurning] = useState(false);
  const grid = useRef<FormGridSelectModalHandle>(null);
  const showTip = useShowTip();

  function choose(option: number) {
    // Gives no hours for an option that leaves them to the seller. The draft then stays unchanged
    // until the wheel picker is confirmed, so cancelling there keeps the earlier hours.
    const tradeHours = hoursOfOption(option);
    if (tradeHours) form.draft.enter({ tradeHours });
    else setTurning(true);
    // Hides the grid in both cases, so it does not stay open along with the wheel picker.
    grid.current?.hideModal();
  }

  function openGrid() {
    dismissKeyboard();
    grid.current?.showModal({
      title: TITLE,
      options: TRADE_HOUR_OPTIONS,
      selected: [hours.option],
      searchable: false,
    });
  }

  return (
    <>
      <FormInput
        title={TITLE}
        selectorStyle
        showArrow
        content={tradeHoursLabel(hours)}
        placeholder="请选择"
        showTipsIcon
        tapDefaultTips={() => showTip(TIPS.tradeHours)}
        textInputSelect={openGrid}
        extraStyle={rowStyles.rounded}
      />
      <FormGridSelectModal
        ref={grid}
        onCompletion={(_section, _row, [option = hours.option]) => choose(option)}
        onClose={() => grid.current?.hideModal()}
      />
      <TradeHoursPicker form={form} visible={isTurning} onClose={() => setTurning(false)} />
    </>
  );
}
