import { usePublishDraft } from '#/components/form/publish/draftStore';
import type { PublishForm } from '#/components/form/publish/usePublishForm';
import { FundArrival } from '#/core/publish/draft';
import { fundsOf } from '#/core/publish/funds';
import { calculateIncome } from '#/core/publish/income';

/** Calculates the seller's income from what has been entered so far. */
export function useIncome(form: PublishForm) {
  const price = usePublishDraft(form, ({ draft }) => draft.price);
  const serviceFee = usePublishDraft(form, ({ draft }) => draft.serviceFee);
  const insuranceFee = usePublishDraft(form, ({ draft }) => draft.insuranceFee);
  const fundArrivalIndex = usePublishDraft(form, ({ draft }) => draft.fundArrivalIndex);
  const cardId = usePublishDraft(form, ({ draft }) => draft.cardId);
  const { arrival, card } = fundsOf({ fundArrivalIndex, cardId }, form.cards, form.params.isEdit);
  const goesToCard = arrival === FundArrival.BankCard;
  return {
    sellPrice: price,
    ...calculateIncome({ price, serviceFee, insuranceFee }, goesToCard ? card : undefined),
  };
}
