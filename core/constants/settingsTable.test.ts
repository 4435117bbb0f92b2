import { readFileSync } from 'node:fs';
import { findSettingFaults, SETTINGS_TABLE } from './settingsTable';

test('names each setting that is missing or malformed', () => {
  const faults = findSettingFaults({ ...process.env, EXPO_PUBLIC_DOMAIN: '', EXPO_PUBLIC_QQ_APP_ID: '12' });
  expect(faults).toEqual([
    expect.stringContaining('EXPO_PUBLIC_DOMAIN is missing'),
    expect.stringContaining('EXPO_PUBLIC_QQ_APP_ID must be 9 digits'),
  ]);
});

test('the build checks exactly the settings that the app reads', () => {
  const readers = [require.resolve('./settings'), require.resolve('#/app.config')];
  const read = readers.flatMap((file) => readFileSync(file, 'utf8').match(/EXPO_PUBLIC_\w+/g) ?? []);
  expect(new Set(read)).toEqual(new Set(Object.keys(SETTINGS_TABLE)));
});
