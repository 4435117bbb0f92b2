import { useState } from 'react';
import { CommonAlert } from '#/components/dialogs/CommonAlert';
import { InQuestion } from '#/components/dialogs/InQuestion';
import { useTimeout } from '#/core/hooks/useTimeout';
import { toastSoon } from '#/core/request/failures';
import type { Outcome } from '#/core/request/outcome';
import { BankCardManageModal } from './BankCardManageModal';

/** Lets the sheet close before the question opens. */
const CONFIRM_DELAY_MS = 600;

interface CardAction<Card> {
  send(card: Card): Promise<Outcome<unknown>>;
  /** The toast after a success. */
  doneText?(card: Card): string;
}

interface CardActionsOptions<Card> {
  isDefault(card: Card): boolean;
  /** Distinguishes the card from others of its bank. */
  nameOf(card: Card): string;
  settingDefalutCard: CardAction<Card>;
  deleteCard: CardAction<Card>;
  deleteQuestion: string;
  reload(): unknown;
}

/** Making a card the default, and deleting it. A row calls `choose`; the list draws `dialogs`. */
export function useCardActions<Card>(options: CardActionsOptions<Card>) {
  const [card, setCard] = useState<Card>();
  const [shown, setShown] = useState<'sheet' | 'question'>();
  const question = useTimeout();
  const hide = () => setShown(undefined);

  function choose(pressed: Card) {
    // A delete question that has yet to open was about another card.
    question.cancel();
    setCard(pressed);
    setShown('sheet');
  }

  async function perform({ send, doneText }: CardAction<Card>) {
    hide();
    if (card === undefined) return;
    const answer = await send(card);
    if (answer.ok && doneText) toastSoon(doneText(card));
    options.reload();
  }

  const dialogs = (
    <>
      <BankCardManageModal
        visible={shown === 'sheet'}
        isDefalut={card !== undefined && options.isDefault(card)}
        setDefalut={() => perform(options.settingDefalutCard)}
        delete={() => question.start(() => setShown('question'), CONFIRM_DELAY_MS)}
        hiddeModal={hide}
      />
      <CommonAlert
        visible={shown === 'question'}
        title={options.deleteQuestion}
        custom={card !== undefined && <InQuestion title={options.nameOf(card)} />}
        cancel="取消"
        sure="确定"
        cancelClick={hide}
        sureClick={() => perform(options.deleteCard)}
        onBack={hide}
      />
    </>
  );

  return { choose, dialogs };
}
