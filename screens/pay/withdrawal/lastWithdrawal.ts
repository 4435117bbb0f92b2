import { createStore } from '#/core/hooks/createStore';

/**
 * What became of the user's last withdrawal while that is open: it has been sent, or its answer was lost and the user
 * has yet to read so. It outlasts the form, so that nobody who comes back to it withdraws twice.
 */
export const lastWithdrawal = createStore<'sent' | 'unheard' | undefined>(undefined);
