import { createStore, useStore } from '#/core/hooks/createStore';
import { actionMenue } from '#/screens/order-detail/detail/bar/actionMenue';
import type { OrderFacts, Screenshot } from './facts';

/** By order: what a seller has uploaded to prove a delivery. It waits for that, wherever they go meanwhile. */
const proofs = createStore<ReadonlyMap<string, readonly Screenshot[]>>(new Map());

export const keepProofs = (orderId: string, pictures: readonly Screenshot[]) =>
  proofs.set(new Map(proofs.get()).set(orderId, pictures));

/** While a delivery is due, its proofs are the order's screenshots. */
export function useDraftProofs(orderId: string, facts: OrderFacts): OrderFacts {
  const screenshots = useStore(proofs).get(orderId) ?? [];
  const isDeliveryDue = actionMenue(facts.order, facts).buttons.includes('uploadProof');
  return isDeliveryDue ? { ...facts, screenshots, areScreenshotsDraft: true } : facts;
}
