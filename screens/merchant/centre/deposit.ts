/** In yuan. */
const LEAST = 1;
const MOST = 999_999;

export const isPayable = (amount: string) => Number(amount) >= LEAST && Number(amount) <= MOST;
