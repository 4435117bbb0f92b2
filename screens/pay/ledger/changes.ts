import type { FundLedgerRow } from '#/core/api/newpay/fundInfo';
import { CommonTitleGrayColor, ThemeColor } from '#/core/constants/colors';
import { saveNumber } from '#/core/money/format';

const GAIN_COLOR = '#27B03E';

/** The figure that leads a ledger's row. */
export interface Change {
  text: string;
  color: string;
}

/** The service sends no sign: it comes from what was there before and after. */
export function fundChange({ ChangeMoney, LastMoney, CurrentMoney }: FundLedgerRow): Change {
  const figure = saveNumber(ChangeMoney, 2);
  const difference = Number(CurrentMoney) - Number(LastMoney);
  if (difference < 0) return { text: `-${figure}`, color: ThemeColor };
  if (difference > 0) return { text: `+${figure}`, color: GAIN_COLOR };
  return { text: figure, color: CommonTitleGrayColor };
}

export const signedChange = (value: number): Change =>
  value < 0 ? { text: String(value), color: ThemeColor } : { text: `+${value}`, color: GAIN_COLOR };

export const withoutSeconds = (time: string | undefined) => (time ?? '').slice(0, -3);
