import { getRandomBytes } from 'expo-crypto';

/** A version 4 UUID. Browsers offer `randomUUID` on secure pages only, which a sandbox on the network is not. */
export function uuid(): string {
  const hex = Array.from(getRandomBytes(16), (byte) => byte.toString(16).padStart(2, '0')).join('');
  const variant = '89ab'[Number.parseInt(hex.charAt(16), 16) % 4];
  return `${hex.slice(0, 8)}-${hex.slice(8, 12)}-4${hex.slice(13, 16)}-${variant}${hex.slice(17, 20)}-${hex.slice(20)}`;
}
