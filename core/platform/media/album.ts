import { Asset, requestPermissionsAsync } from 'expo-media-library';
import { Platform } from 'react-native';

const SCOPED_STORAGE_API_LEVEL = 30;

const mustAsk = () => Platform.OS === 'ios' || Number(Platform.Version) < SCOPED_STORAGE_API_LEVEL;

/** Copies a file into the phone's album. Rejects when the user does not allow it. */
export async function addToAlbum(address: string) {
  if (mustAsk()) await requestPermissionsAsync(true);
  await Asset.create(address);
}
