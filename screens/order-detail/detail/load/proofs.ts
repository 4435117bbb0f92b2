import { createStore, useStore } from '#/core/hooks/createStore';
import type { Screenshot } from './facts';

/** By order: what a seller has uploaded to prove a delivery. It waits for that, wherever they go meanwhile. */
const proofs = createStore<ReadonlyMap<string, readonly Screenshot[]>>(new Map());

export const useProofs = (orderId: string) => useStore(proofs).get(orderId) ?? [];

export const keepProofs = (orderId: string, pictures: readonly Screenshot[]) =>
  proofs.set(new Map(proofs.get()).set(orderId, pictures));
