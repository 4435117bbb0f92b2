import { getStringAsync, setStringAsync } from 'expo-clipboard';

/** A browser may refuse either operation, so neither rejects. */
export const clipboard = {
  /** Resolves to true if the text was copied. */
  copy: (text: string): Promise<boolean> => setStringAsync(text).catch(() => false),
  read: (): Promise<string> => getStringAsync().catch(() => ''),
};
