import { useState } from 'react';
import { usePublishDraft } from '#/components/form/publish/draftStore';
import { useShowTip } from '#/components/form/publish/page/TipAlert';
import { TradeHoursPicker } from '#/components/form/publish/rows/TradeHoursPicker';
import { FormGridSelector } from '#/components/form/rows/FormGridSelector';
import { FormInput } from '#/components/form/rows/FormInput';
import { OrderDealType } from '#/core/api/order/codes';
import { dismissKeyboard } from '#/core/platform/keyboard';
import { hoursOfOption, TRADE_HOUR_OPTIONS } from '#/core/publish/tradeHours';
import type { TradeStep } from './useTradeStep';

const TITLE = '方便交易时间';

const TIP = {
  message:
    '您发布的商品仅会在方便交易时间段在商品列表展示，非方便交易时间段内商品无法被购买。\n如果选择的时间段结束时间小于开始时间，如11:00-8:00，代表11:00到次日8:00。',
};

/** Deal types for which the seller can choose a named period. */
const WITH_PERIODS = [OrderDealType.ServiceDelivery, OrderDealType.SellerDelivery];

/** The hours between which the goods are on sale. */
export function TradingTimeRow({ form }: { form: TradeStep }) {
  const hours = usePublishDraft(form, ({ draft }) => draft.tradeHours);
  const [isTurning, setTurning] = useState(false);
  const [turns, setTurns] = useState(0);
  const showTip = useShowTip();
  const shown = `${hours.start}:00-${hours.end}:00`;

  function turn() {
    dismissKeyboard();
    setTurning(true);
    setTurns(turns + 1);
  }

  function choose(option: number) {
    const tradeHours = hoursOfOption(option);
    if (tradeHours) form.draft.enter({ tradeHours });
    else turn();
  }

  return (
    <>
      {WITH_PERIODS.includes(Number(form.params.dealType)) ? (
        <FormGridSelector
          // The row highlights a tapped option at once, but the user may then cancel the time picker. A new key
          // restores the highlight.
          key={turns}
          title={TITLE}
          dataSource={TRADE_HOUR_OPTIONS}
          defaultIndex={hours.option}
          subContent={shown}
          showTipsIcon
          tapTipsIcon={() => showTip(TIP)}
          onCompleteSelect={(_section, _row, option) => choose(option)}
        />
      ) : (
        <FormInput
          title={TITLE}
          selectorStyle
          showArrow
          content={shown}
          placeholder="请选择"
          showTipsIcon
          tapDefaultTips={() => showTip(TIP)}
          textInputSelect={turn}
        />
      )}
      <TradeHoursPicker form={form} visible={isTurning} onClose={() => setTurning(false)} />
    </>
  );
}
