import { createStore } from '#/core/hooks/createStore';

/**
 * The user's last withdrawal, until its result is known. 'sent' means that it waits for an answer. 'unanswered' means
 * that no answer came, and the user has yet to read so. Kept outside the form, so that a user who comes back can't
 * withdraw twice.
 */
export const lastWithdrawal = createStore<'sent' | 'unanswered' | undefined>(undefined);
