import { type ResponseEnvelope, ResultCode, type StatusData } from '#/core/api/envelope';
import type { Refusal, Success } from './outcome';

/** Lists too. */
const isObject = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;

/** Codes come as numbers or as numeric texts. A missing one must not read as 0, which means success. */
const readCode = (code: unknown) => Number.parseFloat(String(code));

/** Pay parameters go on to the pay service exactly as they came. */
const PASSED_ON = ['KeyValues', 'PayParaInfo', 'PayData'];

/** Null says something of its own here: a seller has 0 points, and a login is no longer bound. */
const NULL_COUNTS = ['SellerReputation', 'BindingId'];

/** A service leaves a field out, or sends null for it. Past this point there is only the first, as the types say. */
function dropNullFields(data: unknown) {
  if (!isObject(data)) return;
  for (const [name, value] of Object.entries(data)) {
    if (value === null && !Array.isArray(data) && !NULL_COUNTS.includes(name)) delete data[name];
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

/** Reads the body of a reply. Gives nothing when it is not an envelope. */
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
