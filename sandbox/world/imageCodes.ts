import { digitsPicture } from '#/sandbox/art/digits';
import type { Ids } from '#/sandbox/world/ids';

/** Image codes: the user types the four digits that a picture shows. */
export function createImageCodes(ids: Ids) {
  const codes = new Map<string, string>();
  const isRight = (id: string, code: string) => codes.get(id) === code;

  return {
    /** A new code, as the services send it. */
    issue() {
      const id = ids.guid('image code');
      const code = String(1000 + (Number.parseInt(id.slice(0, 8), 16) % 9000));
      codes.set(id, code);
      return { VerifyCodeGuid: id, VerifyCodeImag: digitsPicture(code) };
    },
    /** The digits in the newest picture. */
    latest: () => [...codes.values()].at(-1),
    isRight,
    /** A right code is used up; after a wrong one the same picture may be tried again. */
    spend: (id: string, code: string) => isRight(id, code) && codes.delete(id),
  };
}
