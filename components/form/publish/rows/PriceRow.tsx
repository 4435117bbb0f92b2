/*
 * Shows the price as a row to tap and lets a keypad edit it. A tap first asks the caller for a
 * complaint, and opens the keypad if there is none. When editing ends, the text is settled against
 * the shop's rules, stored in the draft, and the keypad closes. The keypad also reports the
 * service fee for the price and the chosen services, and that fee goes into the same draft.
 */
import { useState } from 'react';
import { usePublishDraft } from '#/components/form/publish/draftStore';
import { FormCoinPriceInput } from '#/components/form/publish/inputs/FormCoinPriceInput';
import type { PublishEntry } from '#/components/form/publish/usePublishEntry';
import { FormInput } from '#/components/form/rows/FormInput';
import { rowStyles } from '#/components/form/rows/rowStyles';
import { SaleService } from '#/core/api/order/fees';
import { useTimeout } from '#/core/hooks/useTimeout';
import { pushTitled } from '#/core/navigation/navigate';
import { dismissKeyboard } from '#/core/platform/keyboard';
import { settledPrice } from '#/core/publish/amounts';
import { ROW_OF } from '#/core/publish/rows';
import { usePriceKeypad } from '#/core/publish/usePriceKeypad';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { FoundRow } from './FoundRow';

const TOAST_DELAY_MS = 500;

interface PriceRowProps {
  form: PublishEntry;
  title?: string;
  placeholder: string;
  /** The number of coins, which links the price with the exchange ratios. */
  quantity?: string;
  /** What to toast in place of opening the keypad. */
  complaint?: () => string | undefined;
}

/** The price, which is entered on a keypad that also shows the fee. */
export function PriceRow({ form, title = '价格', placeholder, quantity, complaint }: PriceRowProps) {
  const { params, shop, draft } = form;
  const [isOpen, setOpen] = useState(false);
  const toast = useTimeout();
  const price = usePublishDraft(form, (state) => state.draft.price);
  // The three switches belong to other rows. Subscribing to them here hands the keypad a new list
  // of services when one of them changes.
  const isOpenDeposit = usePublishDraft(form, (state) => state.draft.isOpenDeposit);
  const isOpenSafeSell = usePublishDraft(form, (state) => state.draft.safeGuardOn);
  const isAssignBuyer = usePublishDraft(form, (state) => state.draft.assignBuyer);

  // With the deposit and the assigned buyer on and the safeguard off, for example, addedServices
  // is [Deposit, AssignedBuyer].
  const keypad = usePriceKeypad({
    money: price,
    amount: quantity,
    lastId: params.lastId,
    goodsTypeId: params.goodsTypeId,
    dealType: params.dealType,
    addedServices: [
      ...(isOpenDeposit ? [SaleService.Deposit] : []),
      ...(isOpenSafeSell ? [SaleService.SafeGuard] : []),
      ...(isAssignBuyer ? [SaleService.AssignedBuyer] : []),
    ],
    passServiceFee: (serviceFee) => draft.enter({ serviceFee }),
    onEndEditing(text) {
      const settled = settledPrice(text, shop);
      // Stores the settled price and not the typed text, so the row shows what the shop's rules
      // made of it.
      draft.enter({ price: settled.price });
      const { complaint: correction } = settled;
      // The keypad closes at once below, and the toast that explains the correction follows half a
      // second later.
      if (correction) toast.start(() => ToastUtil.showText(correction), TOAST_DELAY_MS);
      setOpen(false);
    },
  });

  // Asks for the complaint at the moment of the tap, so it can judge the draft as it is then. An
  // empty or missing complaint opens the keypad.
  function open() {
    const text = complaint?.();
    if (!text) return form.openAfterKeyboard(() => setOpen(true));
    dismissKeyboard();
    ToastUtil.showText(text);
  }

  return (
    <>
      <FoundRow form={form} at={ROW_OF.price}>
        {(checkResult) => (
          <FormInput
            title={title}
            isRequired
            selectorStyle
            content={price}
            unit="元"
            placeholder={placeholder}
            checkResult={checkResult}
            textInputSelect={open}
            extraStyle={rowStyles.rounded}
          />
        )}
      </FoundRow>
      <FormCoinPriceInput
        visible={isOpen}
        keypad={keypad}
        business={form.kind === 'coins' ? 'gameCoin' : 'equipments'}
        unitName={form.unitName}
        recommendScale={form.recommendScale}
        publishShop={shop}
        goToFeeCalculate={() => form.openAfterKeyboard(() => pushTitled('FeeCalculation', '手续费计算'))}
      />
    </>
  );
}
