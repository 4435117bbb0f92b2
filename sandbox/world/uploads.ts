/*
 * Collects files that arrive in parts, keeps the finished ones in memory and makes signed
 * addresses that run out. Parts wait under the file's name until the expected number is there,
 * then become one stored file with a new id. Signing and checking compute the same hash, so
 * signatures themselves are not stored.
 */
import { createHash } from 'node:crypto';
import { addressOf } from '#/sandbox/addresses';
import type { Clock } from '#/sandbox/world/clock';
import type { Ids } from '#/sandbox/world/ids';

const ACCESS_KEY_ID = 'sandbox';

interface StoredFile {
  id: string;
  /** In lower case. */
  extension: string;
  bytes: Buffer;
}

/**
 * Covers both the id and the expiry, so a change to either gives a different signature.
 */
const signatureOf = (id: string, expires: string) =>
  createHash('md5').update(`${id}:${expires}`).digest('hex');

export function createUploads(clock: Clock, ids: Ids) {
  const files = new Map<string, StoredFile>();
  const unfinished = new Map<string, Map<number, Buffer>>();

  const address = ({ id, extension }: StoredFile) => addressOf('img', `/uploads/${id}.${extension}`);

  return {
    address,
    get: (id: string) => files.get(id),
    remove: (id: string) => files.delete(id),
    /** Whether a file lies at this address, signed or not. */
    holds: (url = '') => [...files.values()].some((file) => url.split('?')[0] === address(file)),

    /** Stores one part of the file of that name. Returns the file once all its parts are there. */
    addPart(name: string, index: number, count: number, bytes: Buffer): StoredFile | undefined {
      // Parts are keyed by index, so they can come in any order, and a part sent twice counts
      // once. With a count of 3, indexes 2, 0, 1 give a file on the third call, joined as 0, 1, 2.
      const parts = unfinished.get(name) ?? new Map<number, Buffer>();
      unfinished.set(name, parts.set(index, bytes));
      if (parts.size < count) return undefined;

      unfinished.delete(name);
      const file = {
        id: ids.hex('upload'),
        extension: /\.(\w+)$/.exec(name)?.[1]?.toLowerCase() ?? 'bin',
        bytes: Buffer.concat([...parts].sort(([a], [b]) => a - b).map(([, part]) => part)),
      };
      files.set(file.id, file);
      return file;
    },

    signedAddress(file: StoredFile) {
      // Unix seconds as text. The check hashes this same string, so it must come back unchanged.
      const expires = String(clock.now().add(1, 'day').unix());
      const signature = signatureOf(file.id, expires);
      return `${address(file)}?Expires=${expires}&AccessKeyId=${ACCESS_KEY_ID}&Signature=${signature}`;
    },

    isSignatureGood: (file: StoredFile, expires: string, signature: string) =>
      signature === signatureOf(file.id, expires) && Number(expires) > clock.now().unix(),
  };
}
