import { reachable } from '#/core/platform/hosts';

const LOCAL = /^(data:|blob:|file:|content:|ph:|assets-library:|\/(?!\/))/i;

/** Where a picture is really loaded from: over https, unless it already lies on the device. */
export function pictureAddress(uri: string): string {
  const address = uri.trim();
  if (LOCAL.test(address)) return address;
  return reachable(`https://${address.replace(/^(https?:)?\/\//i, '')}`);
}
