import {
  BindStatus,
  CardKind,
  CardPayStatus,
  DEBIT_CARD,
  type QuickPayCard,
} from '#/core/api/newpay/quickPay';
import { pictures } from '#/sandbox/art/pictures';
import { refuse } from '#/sandbox/gateway/refusal';
import type { Attempt, Checkout } from '#/sandbox/world/funds/checkout';
import type { PayOrder } from '#/sandbox/world/funds/payments';
import type { Ids } from '#/sandbox/world/ids';
import type { Users } from '#/sandbox/world/users';

const CREDIT_CARD = 2;
const { Paid, Failed, InProgress } = CardPayStatus;

/** What the card's bank answers to the charge and to each query after it. The last answer is repeated. */
const ANSWERS = {
  pays: [Paid],
  declines: [Failed],
  'pays-late': [InProgress, InProgress, Paid],
  'fails-late': [InProgress, InProgress, Failed],
  hangs: [InProgress],
};

export type CardBehaviour = keyof typeof ANSWERS;
export const isCardBehaviour = (text: string): text is CardBehaviour => Object.hasOwn(ANSWERS, text);

interface Binding {
  requestNo: string;
  attempt: Attempt;
  bankName: string;
  kind: CardKind;
  /** What the bank reports to each query. The last one is repeated. */
  statuses: BindStatus[];
  card?: QuickPayCard;
}

const nextOf = <Answer>(answers: Answer[]) => (answers.length > 1 ? answers.shift() : answers[0]);

/** The users' quick-pay cards, their binding, and the banks behind them. */
export function createQuickPay(ids: Ids, users: Users, checkout: Checkout) {
  const cards = new Map<string, QuickPayCard[]>();
  const behaviours = new Map<QuickPayCard, CardBehaviour>();
  const bindings = new Map<string, Binding>();
  const charges = new Map<Attempt, CardPayStatus[]>();

  const cardsOf = (userId: string) => cards.get(userId) ?? [];

  function add(userId: string, BankName: string, kind: CardKind, behaviour: CardBehaviour) {
    const serial = ids.next('quick-pay card');
    const card = {
      Id: `KJ${8000 + serial}`,
      BankName,
      BankLogo: pictures.bankLogo(BankName),
      CardType: kind === CardKind.Debit ? DEBIT_CARD : CREDIT_CARD,
      BankCard: `************${1000 + ((serial * 2357) % 9000)}`,
      IsDefault: cardsOf(userId).length === 0,
    };
    cards.set(userId, [...cardsOf(userId), card]);
    behaviours.set(card, behaviour);
    return card;
  }

  /** The bank's next answer on a charge. Success pays the pay order, unless that can no longer be paid. */
  function statusOf(attempt: Attempt) {
    if (attempt.isCollected) return Paid;
    const status = nextOf(charges.get(attempt) ?? [Failed]);
    return status === Paid && checkout.complete(attempt) ? Failed : status;
  }

  const buyer = users.named('buyer').id;
  add(buyer, '招商银行', CardKind.Debit, 'pays');
  add(buyer, '广发银行', CardKind.Credit, 'declines');
  const merchant = users.named('merchant').id;
  add(merchant, '工商银行', CardKind.Debit, 'pays-late');
  add(merchant, '建设银行', CardKind.Debit, 'fails-late');
  add(merchant, '交通银行', CardKind.Credit, 'hangs');

  return {
    statusOf,
    /** The banks also report unasked: moves each charge of the pay order on by one answer. */
    queryBanks(payOrder: PayOrder) {
      for (const attempt of charges.keys()) if (attempt.payOrder === payOrder) statusOf(attempt);
    },
    /** The default card first. */
    cardsOf: (userId: string) =>
      [...cardsOf(userId)].sort((a, b) => Number(b.IsDefault) - Number(a.IsDefault)),
    binding: (requestNo: string | undefined) => bindings.get(requestNo ?? ''),
    bindStatusOf: (binding: Binding) => nextOf(binding.statuses),

    setDefault(userId: string, id: string) {
      if (!cardsOf(userId).some(({ Id }) => Id === id)) return refuse('银行卡不存在');
      for (const card of cardsOf(userId)) card.IsDefault = card.Id === id;
      return undefined;
    },

    remove(userId: string, id: string) {
      const rest = cardsOf(userId).filter(({ Id }) => Id !== id);
      if (rest.length === cardsOf(userId).length) return refuse('银行卡不存在');
      if (rest[0] && !rest.some(({ IsDefault }) => IsDefault)) rest[0].IsDefault = true;
      cards.set(userId, rest);
      return undefined;
    },

    applyToBind(attempt: Attempt, bankName: string, kind: CardKind) {
      const requestNo = `BK${2025031800000 + ids.next('card binding')}`;
      bindings.set(requestNo, { requestNo, attempt, bankName, kind, statuses: [BindStatus.InProgress] });
      return requestNo;
    },

    /**
     * Call when the user has finished the bank's page. Pass the new card's `behaviour`, or `undefined` without a card.
     */
    finishBinding(binding: Binding, behaviour: CardBehaviour | undefined) {
      binding.card ??=
        behaviour && add(binding.attempt.payOrder.payerId, binding.bankName, binding.kind, behaviour);
      binding.statuses = [BindStatus.InProgress, binding.card ? BindStatus.Bound : BindStatus.Failed];
    },

    /** A card pays after the cashier's verification, or right after its bank has bound it for this attempt. */
    charge(attempt: Attempt, cardId: string) {
      const card = cardsOf(attempt.payOrder.payerId).find(({ Id }) => Id === cardId);
      if (!card) return refuse('银行卡不存在');
      const isJustBound = [...bindings.values()].some(
        (each) => each.attempt === attempt && each.card === card,
      );
      if (!attempt.isVerified && !isJustBound) return refuse('请先完成安全验证');
      charges.set(attempt, [...ANSWERS[behaviours.get(card) ?? 'pays']]);
      return statusOf(attempt);
    },
  };
}
