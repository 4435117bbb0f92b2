import { DEBIT_CARD, type QuickPayCard } from '#/core/api/newpay/quickPay';

export const cardKindName = ({ CardType }: QuickPayCard) => (CardType === DEBIT_CARD ? '储蓄卡' : '信用卡');

/** "招商银行 储蓄卡 (3308)" */
export const cardLabel = (card: QuickPayCard) =>
  `${card.BankName ?? ''} ${cardKindName(card)} (${(card.BankCard ?? '').slice(-4)})`;

export const cardFaceNumber = ({ BankCard }: QuickPayCard) =>
  `**** **** **** ${(BankCard ?? '').replaceAll('*', '')}`;
