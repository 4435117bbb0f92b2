import { createStore } from '#/core/hooks/createStore';

/** The ids of uploaded files that no request has named yet, by the part of their address that never changes. */
const unsent = createStore<ReadonlyMap<string, string>>(new Map());

/** Without the scheme, which some screens change, and the signature. */
const placeOf = (address: string) => address.replace(/^(\w+:)?\/\//, '').replace(/\?.*/, '');

export function recordUploaded(address: string, fileId: string) {
  if (fileId) unsent.set(new Map(unsent.get()).set(placeOf(address), fileId));
}

/**
 * Call with every request before it is sent. What the request creates may show the pictures in it, so these must not be
 * deleted any more.
 */
export function recordSent(params: unknown) {
  const pictures = [...unsent.get()];
  if (pictures.length === 0) return;
  const text = JSON.stringify(params) ?? '';
  const rest = pictures.filter(([place]) => !text.includes(place));
  if (rest.length < pictures.length) unsent.set(new Map(rest));
}

/** The id for deleting a picture. Undefined unless this run of the app uploaded it and no request has sent it. */
export const unsentFileAt = (address: string) => unsent.get().get(placeOf(address));

export function forgetUnsent(address: string) {
  const pictures = new Map(unsent.get());
  if (pictures.delete(placeOf(address))) unsent.set(pictures);
}
