import type { WithdrawCard } from '#/core/api/newpay/withdrawCards';

export const isDefaultCard = ({ IsDefault }: WithdrawCard) => ['1', 'true'].includes(String(IsDefault));
