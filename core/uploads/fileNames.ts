import { uuid } from '#/core/platform/uuid';

/** What follows the last "."; for a data URL, the subtype of its MIME type. */
export function extensionOf(address: string): string {
  return address.match(/^data:[^/]*\/([^;,]*)/)?.[1] ?? address.slice(address.lastIndexOf('.') + 1);
}

export const randomFileName = (extension: string) => `${uuid().replaceAll('-', '')}.${extension}`;

/** Some uploads use this name instead: the time plus a number from 1 to 10000. */
export const numericFileName = (extension: string) =>
  `${Date.now() + Math.floor(Math.random() * 10_000) + 1}.${extension}`;
