import { createStore, useStore } from '#/core/hooks/createStore';
import { actionMenue } from '#/screens/order-detail/detail/bar/actionMenue';
import type { OrderFacts, Screenshot } from './facts';

/**
 * A seller's proofs of delivery, by order. Used until the delivery is reported, even if the seller leaves the screen.
 */
const proofs = createStore<ReadonlyMap<string, readonly Screenshot[]>>(new Map());

export const keepProofs = (orderId: string, pictures: readonly Screenshot[]) =>
  proofs.set(new Map(proofs.get()).set(orderId, pictures));

/** While the seller has yet to deliver, returns the facts with the uploaded proofs as screenshots. */
export function useDraftProofs(orderId: string, facts: OrderFacts): OrderFacts {
  const screenshots = useStore(proofs).get(orderId) ?? [];
  const isDeliveryDue = actionMenue(facts.order, facts).buttons.includes('uploadProof');
  return isDeliveryDue ? { ...facts, screenshots, areScreenshotsDraft: true } : facts;
}
