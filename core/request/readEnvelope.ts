import { type ResponseEnvelope, ResultCode, type StatusData } from '#/core/api/envelope';
import type { Refusal, Success } from './outcome';

/** True for arrays, too. */
const isObject = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;

/** Codes come as numbers or as numeric texts. A missing one must not read as 0, which means success. */
const readCode = (code: unknown) => Number.parseFloat(String(code));

/** Pay parameters go on to the pay service exactly as they came. */
const PASSED_ON = ['KeyValues', 'PayParaInfo', 'PayData'];

/** In these fields, null has a meaning of its own: the seller has 0 points, or a login is no longer bound. */
const MEANINGFUL_NULLS = ['SellerReputation', 'BindingId'];

/** Removes null fields, so that the types are right. Services leave a missing field out, or send null for it. */
function dropNullFields(data: unknown) {
  if (!isObject(data)) return;
  for (const [name, value] of Object.entries(data)) {
    if (value === null && !Array.isArray(data) && !MEANINGFUL_NULLS.includes(name)) delete data[name];
    else if (!PASSED_ON.includes(name)) dropNullFields(value);
  }
}

function parse(body: string): ResponseEnvelope | undefined {
  try {
    const reply = JSON.parse(body);
    return isObject(reply?.StatusData) ? reply : undefined;
  } catch {
    return undefined;
  }
}

/** Reads the body of a reply. Returns `undefined` if it is not an envelope. */
export function readEnvelope<Data>(body: string): Success<StatusData<Data>> | Refusal | undefined {
  const envelope = parse(body);
  if (!envelope) return undefined;
  dropNullFields(envelope.StatusData.ResultData);
  const code = readCode(envelope.StatusData.ResultCode);
  if (readCode(envelope.StatusCode) === 0 && code === ResultCode.Success) {
    return { ok: true, data: envelope.StatusData as StatusData<Data> };
  }
  return { ok: false, kind: 'refusal', code, message: String(envelope.StatusData.ResultMsg ?? ''), envelope };
}
