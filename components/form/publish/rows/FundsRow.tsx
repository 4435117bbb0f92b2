import { use, useState } from 'react';
import { CommonAlert } from '#/components/dialogs/CommonAlert';
import { usePublishDraft } from '#/components/form/publish/draftStore';
import { FormFundArrived } from '#/components/form/publish/inputs/FormFundArrived';
import { useShowTip } from '#/components/form/publish/page/TipAlert';
import { TIPS } from '#/components/form/publish/page/tips';
import type { TradeForm } from '#/components/form/publish/tradeForm';
import { ChooseBankList } from '#/components/form/sheets/ChooseBankList';
import { pushTitled } from '#/core/navigation/navigate';
import { dismissKeyboard } from '#/core/platform/keyboard';
import { FundArrival } from '#/core/publish/draft';
import { fundsOf } from '#/core/publish/funds';
import { UploadWatch } from '#/core/uploads/uploadWatch';

interface FundsRowProps {
  form: TradeForm;
  /** The title of the sheet with the bank cards to choose from. */
  cardsTitle?: string;
}

/** Lets the seller choose where the money of a sale goes. */
export function FundsRow({ form, cardsTitle = '提现账户' }: FundsRowProps) {
  const { cards, params, draft } = form;
  const fundArrivalIndex = usePublishDraft(form, (state) => state.draft.fundArrivalIndex);
  const cardId = usePublishDraft(form, (state) => state.draft.cardId);
  const [open, setOpen] = useState<'cards' | 'noCard'>();
  const [isFinding, setFinding] = useState(false);
  const showTip = useShowTip();
  const watch = use(UploadWatch);
  // While the bank cards load, the chosen one must not be shown as deleted.
  const isEdit = params.isEdit && !isFinding;
  const { arrival, card, canChangeCard } = fundsOf({ fundArrivalIndex, cardId }, cards, isEdit);
  const close = () => setOpen(undefined);

  /**
   * Stores the choice, and returns whether the money can go there. Stores it first, since the row can be folded away
   * while the bank cards load.
   */
  async function choose(index: FundArrival) {
    draft.enter({ fundArrivalIndex: index });
    if (index === FundArrival.Platform) return true;
    setFinding(true);
    // An empty list may only mean that the bank cards have not loaded, so ask the service.
    const found = cards.length === 0 && form.findCards ? await form.findCards() : cards;
    setFinding(false);
    if (draft.get().fundArrivalIndex !== index) return true;
    if (found?.length === 0) setOpen('noCard');
    const [first] = found ?? [];
    draft.enter(
      first ? { cardId: draft.get().cardId ?? first.Id } : { fundArrivalIndex: FundArrival.Platform },
    );
    return first !== undefined;
  }

  function changeCard() {
    dismissKeyboard();
    if (cards.length > 0) setOpen('cards');
    else pushTitled('BindCardChooseWay', '添加银行卡');
  }

  return (
    <>
      <FormFundArrived
        card={card}
        defaultIndex={arrival}
        canChangeCard={canChangeCard}
        onCompleteSelect={(index) => watch(choose(index))}
        onPressMore={changeCard}
        tapTipsIcon={() => showTip(TIPS.funds)}
      />
      <ChooseBankList
        visible={open === 'cards'}
        title={cardsTitle}
        datas={cards}
        hideCardNum
        select={(index) => {
          draft.enter({ cardId: cards[index]?.Id });
          close();
        }}
        close={close}
      />
      <CommonAlert
        visible={open === 'noCard'}
        title="您还没有设置默认银行卡"
        message="只有设置默认银行卡才可以选择资金转账到我的银行卡"
        cancel="取消"
        sure="立即设置"
        cancelClick={close}
        sureClick={() => {
          close();
          pushTitled('BankCardManage', '银行卡管理');
        }}
        onBack={close}
      />
    </>
  );
}
