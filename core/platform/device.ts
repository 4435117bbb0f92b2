/*
 * Describes the phone from values read once at load, while its id is fetched on first request.
 */
import * as Application from 'expo-application';
import { modelName, osVersion } from 'expo-device';
import { Platform } from 'react-native';
import { version } from '#/package.json';
import type { Device } from './deviceTypes';
import { generatedId } from './generatedId';

const isIos = Platform.OS === 'ios';

async function systemId() {
  return isIos ? Application.getIosIdForVendorAsync() : Application.getAndroidId();
}

let id: Promise<string> | undefined;

export const device: Device = {
  os: isIos ? 'ios' : 'android',
  version: Application.nativeApplicationVersion ?? version,
  systemName: isIos ? 'iOS' : 'Android',
  systemVersion: osVersion ?? '',
  model: modelName ?? '',
  uniqueId() {
    // Keeping the promise, not its result, lets overlapping calls share one lookup. An empty
    // answer and a failed lookup both end in a generated id.
    id ??= systemId().then((found) => found || generatedId(), generatedId);
    return id;
  },
};
