export type Os = 'android' | 'ios' | 'web';

export interface Device {
  /** The platform whose business rules apply. What the device can really do is decided by `.web` files. */
  os: Os;
  /** The installed app's version. */
  version: string;
  systemName: string;
  systemVersion: string;
  model: string;
  /** Names this installation. Fetched once. */
  uniqueId(): Promise<string>;
}
