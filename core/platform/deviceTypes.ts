export type Os = 'android' | 'ios' | 'web';

export interface Device {
  /** Whose business rules apply. What can really be done is a matter for `.web` files. */
  os: Os;
  /** The installed app's version. */
  version: string;
  systemName: string;
  systemVersion: string;
  model: string;
  /** Names this installation. Fetched once. */
  uniqueId(): Promise<string>;
}
