import { Barlow_800ExtraBold } from '@expo-google-fonts/barlow/800ExtraBold';
import { loadAsync } from 'expo-font';
import { PRICE_FONT } from '#/core/constants/theme';

/** Never rejects: without the font, prices show in the system's own. */
export function loadFonts(): Promise<void> {
  return loadAsync({ [PRICE_FONT]: Barlow_800ExtraBold }).catch(() => undefined);
}
