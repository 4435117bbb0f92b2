import {
  type AccountQuery,
  ADDITIONAL_ACCOUNTS,
  type ExtractedAccountField,
  gameAccountApi,
} from '#/core/api/order/gameAccount';
import { call } from '#/core/request/call';
import type { Outcome } from '#/core/request/outcome';
import { parseJson } from '#/core/text/json';
import { isFilled } from '#/core/validation/emptiness';
import { FIRST_CHARGE_FIELDS } from '#/screens/order-detail/parts/firstChargeFields';

/** Resolves with `null` data if the service has no account for the order. */
export async function extractRows(
  query: AccountQuery,
  isFirstCharge: boolean,
): Promise<Outcome<ExtractedAccountField[] | null>> {
  if (!isFirstCharge) return call(gameAccountApi.extract, query);
  const answer = await call(gameAccountApi.firstCharge, query);
  if (!answer.ok) return answer;
  const account = answer.data;
  return {
    ok: true,
    data: account && FIRST_CHARGE_FIELDS.map(({ key, title }) => ({ FldName: title, Value: account[key] })),
  };
}

/**
 * The accounts in the row of additional accounts, or `undefined` for other rows. Text that isn't a JSON list is one
 * account.
 */
export function additionalAccounts({ FldName, Value }: ExtractedAccountField) {
  if (FldName !== ADDITIONAL_ACCOUNTS) return undefined;
  if (!isFilled(Value)) return [];
  const list = parseJson(Value);
  if (!Array.isArray(list)) return [Value];
  return list.map((entry) => (typeof entry === 'string' ? entry : JSON.stringify(entry)));
}

function copiedValue(row: ExtractedAccountField) {
  const numbered = additionalAccounts(row)?.map((account, index) => `${index + 1} ${account}\n`);
  return numbered?.join('') ?? row.Value ?? '';
}

export const copiedText = (rows: readonly ExtractedAccountField[]) =>
  rows.map((row) => `${row.FldName ?? ''}:${copiedValue(row)}\n`).join('');
