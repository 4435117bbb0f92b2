/*
 * Describes the browser as a device. In a sandbox build, `pose` overrides fields from the page's
 * query, which works because it is spread last.
 */
import { version } from '#/package.json';
import type { Device } from './deviceTypes';
import { generatedId } from './generatedId';

/** A sandbox build poses as a phone when opened with `?os=android&version=4.0.8`. */
function pose(): Partial<Device> {
  if (process.env.EXPO_PUBLIC_SANDBOX !== '1') return {};
  const query = new URLSearchParams(location.search);
  const os = query.get('os');
  // `?os=ios` gives iOS 17.5 with the package's version, and the model stays "Browser". Any other
  // `os` value spreads nothing, so "web" remains.
  return {
    version: query.get('version') ?? version,
    ...(os === 'android' && { os, systemName: 'Android', systemVersion: '14' }),
    ...(os === 'ios' && { os, systemName: 'iOS', systemVersion: '17.5' }),
  };
}

let id: Promise<string> | undefined;

export const device: Device = {
  os: 'web',
  version,
  systemName: 'Web',
  systemVersion: '',
  model: 'Browser',
  uniqueId() {
    id ??= generatedId();
    return id;
  },
  ...pose(),
};
