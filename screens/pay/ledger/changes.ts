import type { FundLedgerRow } from '#/core/api/newpay/fundInfo';
import { CommonTitleGrayColor, ThemeColor } from '#/core/constants/colors';
import { saveNumber } from '#/core/money/format';

const GAIN_COLOR = '#27B03E';

/** The amount at the start of a ledger's row. */
export interface Change {
  text: string;
  color: string;
}

/** The service sends no sign, so it is worked out from the sums before and after. */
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
