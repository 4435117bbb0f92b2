import type { EvaluationInput, OrderEvaluation } from '#/core/api/order/evaluations';

/** What the user has changed on one card. */
export type Edit = Partial<Pick<EvaluationInput, 'StarsCount' | 'Remark'>>;

export const startingStars = (entry: OrderEvaluation | undefined) => entry?.StarsCount || 5;

/** Always two items: the agent's, which is the first entry, and the trade partner's, which is the last. */
export function toSubmission(
  OrderId: string,
  entries: readonly OrderEvaluation[],
  edits: Record<number, Edit>,
) {
  return [0, Math.max(entries.length - 1, 1)].map(
    (index): EvaluationInput => ({
      OrderId,
      StarsCount: startingStars(entries[index]),
      Remark: '',
      Type: entries[index]?.Type ?? '1',
      ...edits[index],
    }),
  );
}
