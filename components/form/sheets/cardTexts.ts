/** One of the user's bank cards, or a bank whose card can be added. */
export interface CardRow {
  BankName: string;
  /** For Alipay, the account: a phone number or an e-mail address. */
  CardNumber?: string;
  Img?: string;
  /** The arrival times, as texts. */
  minTime?: string;
  maxTime?: string;
}

const isAlipay = ({ BankName }: CardRow) => Boolean(BankName?.includes('支付宝'));

/** A card's number as a list shows it. */
export function handleCardNum(card: CardRow, hideCardNum: boolean) {
  const number = card.CardNumber ?? '';
  if (!hideCardNum) return isAlipay(card) ? number : `尾号${number.slice(-4)}`;
  const isMailAddress = isAlipay(card) && number.includes('@');
  return isMailAddress ? `**** @${number.split('@')[1]}` : `**** ${number.slice(-4)}`;
}
