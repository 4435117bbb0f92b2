import { sdk } from '#/core/platform/sdk/sdk';
import { randomUint32s } from '#/core/platform/secureRandom';
import { isRecord, parseJson } from '#/core/text/json';

const ALPHABET = '0123456789abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ';
const SEQUENCE_LENGTH = 32;
const AUTHENTICATED = 'C0000000';

export interface VouchedIdentity {
  BizSeq: string;
  CretPwdData: string;
  IdCardAuthData: string;
}

/** The id of one attempt: the time in base 36, filled up with random characters. */
function generateSafeRandomStr() {
  const time = Date.now().toString(36);
  const rest = randomUint32s(SEQUENCE_LENGTH - time.length).map((drawn) => ALPHABET[drawn % ALPHABET.length]);
  return time + rest.join('');
}

/** Asks the national network identity app to vouch for the user. Returns `undefined` if it does not. */
export async function askIdentityApp(orgId = '', appId = ''): Promise<VouchedIdentity | undefined> {
  if (!sdk.idCard.isAvailable()) return undefined;
  const BizSeq = generateSafeRandomStr();
  const result = parseJson(await sdk.idCard.init(orgId, appId, BizSeq));
  if (!isRecord(result) || result.code !== AUTHENTICATED) return undefined;
  return { BizSeq, CretPwdData: String(result.pwdData ?? ''), IdCardAuthData: String(result.authData ?? '') };
}
