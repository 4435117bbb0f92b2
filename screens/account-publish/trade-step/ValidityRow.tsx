import { useState } from 'react';
import { usePublishDraft } from '#/components/form/publish/draftStore';
import { useShowTip } from '#/components/form/publish/page/TipAlert';
import { FormGridSelector } from '#/components/form/rows/FormGridSelector';
import { FormModalGridSelector } from '#/components/form/sheets/FormModalGridSelector';
import { dismissKeyboard } from '#/core/platform/keyboard';
import type { TradeStep } from './useTradeStep';

const TITLE = '商品有效期';
const TIP = '超过有效期后，商品将自动下架。';

const handleShopValidityDays = (most = 0) => Array.from({ length: most }, (_, index) => `${index + 1}天`);

/** For how many days the goods are listed. */
export function ValidityRow({ form }: { form: TradeStep }) {
  const days = usePublishDraft(form, ({ draft }) => draft.validityDays) ?? 0;
  const [isOpen, setOpen] = useState(false);
  const showTip = useShowTip();
  const options = handleShopValidityDays(form.shop.OverDay);

  function choose(index: number) {
    if (index >= 0) form.draft.enter({ validityDays: index + 1 });
    setOpen(false);
  }

  return (
    <>
      <FormGridSelector
        title={TITLE}
        dataSource={options}
        showOptions={false}
        defaultIndex={days - 1}
        moreBtnTitle="选择其他有效天数>"
        showTipsIcon
        tapTipsIcon={() => showTip({ message: TIP })}
        onPressMore={() => {
          dismissKeyboard();
          setOpen(true);
        }}
      />
      <FormModalGridSelector
        visible={isOpen}
        title={TITLE}
        data={options}
        defaultIndexes={[days - 1]}
        defaultTips={TIP}
        onCompletion={(_section, _row, [index = -1]) => choose(index)}
        onHiddeModal={() => setOpen(false)}
      />
    </>
  );
}
