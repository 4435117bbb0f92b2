import { createStore } from '#/core/hooks/createStore';

/** The ids of the uploaded files that no request has named yet, by what stays the same of their addresses. */
const unsent = createStore<ReadonlyMap<string, string>>(new Map());

/** Without the scheme, which some screens change, and the signature. */
const placeOf = (address: string) => address.replace(/^(\w+:)?\/\//, '').replace(/\?.*/, '');

export function noteUploaded(address: string, fileId: string) {
  if (fileId) unsent.set(new Map(unsent.get()).set(placeOf(address), fileId));
}

/** Every request passes here before it goes out: from then on, whatever it asked for may show its pictures. */
export function noteSent(params: unknown) {
  const pictures = [...unsent.get()];
  if (pictures.length === 0) return;
  const text = JSON.stringify(params) ?? '';
  const rest = pictures.filter(([place]) => !text.includes(place));
  if (rest.length < pictures.length) unsent.set(new Map(rest));
}

/** The id by which a picture can be deleted, if this run has uploaded it and nothing that was sent shows it. */
export const unsentFileAt = (address: string) => unsent.get().get(placeOf(address));

export function forgetUnsent(address: string) {
  const pictures = new Map(unsent.get());
  if (pictures.delete(placeOf(address))) unsent.set(pictures);
}
