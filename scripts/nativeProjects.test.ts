import { execFileSync } from 'node:child_process';
import { join } from 'node:path';
import { publishingApi } from '#/core/api/goods/publishing';
import { shopDetailApi } from '#/core/api/goods/shopDetail';
import { certificateApi } from '#/core/api/merchant/certificate';
import { withdrawApi } from '#/core/api/newpay/withdraw';
import { deliveryApi } from '#/core/api/order/delivery';
import { ordersApi } from '#/core/api/order/orders';
import { sandboxSettings } from '#/sandbox/settings';

// In a process of its own, since app.config.ts reads the settings from its environment.
const projects = JSON.parse(
  execFileSync(process.execPath, ['--require', 'tsx/cjs', join(__dirname, 'nativeProjects.ts')], {
    env: { ...process.env, ...sandboxSettings },
    encoding: 'utf8',
  }),
);

test('the Android app asks for what it uses, and for nothing else', () => {
  expect(projects.permissions.map((name: string) => name.split('.').at(-1))).toEqual([
    'ACCESS_NETWORK_STATE',
    'CAMERA',
    'INTERNET',
    'POST_NOTIFICATIONS',
    'READ_EXTERNAL_STORAGE',
    'READ_MEDIA_IMAGES',
    'READ_MEDIA_VIDEO',
    'VIBRATE',
    'WRITE_EXTERNAL_STORAGE',
  ]);
});

test('the iOS app says in Chinese what each permission is for, and lets the system speak it', () => {
  const { infoPlist } = projects.ios;
  const uses = Object.keys(infoPlist).filter((key) => key.endsWith('UsageDescription'));
  expect(uses.sort()).toEqual([
    'NSCameraUsageDescription',
    'NSMicrophoneUsageDescription',
    'NSPhotoLibraryAddUsageDescription',
    'NSPhotoLibraryUsageDescription',
  ]);
  for (const use of uses) expect(infoPlist[use]).toMatch(/^用于/);
  expect(infoPlist.CFBundleAllowMixedLocalizations).toBe(true);
});

const [activity] = projects.android.manifest.manifest.application[0].activity;

test('links in the scheme of the app open it', () => {
  expect(JSON.stringify(activity['intent-filter'])).toContain('"android:scheme":"veltrade"');
  expect(projects.ios.infoPlist.CFBundleURLTypes[0].CFBundleURLSchemes).toContain('veltrade');
});

test('Android keeps the screens when the phone is folded, or its fonts, its display or its language change', () => {
  const claimed = activity.$['android:configChanges'].split('|');
  expect(claimed).toEqual(expect.arrayContaining(['screenSize', 'fontScale', 'density', 'locale']));
});

test('Android breaks a text where React Native has measured that it does', () => {
  const theme = projects.android.styles.resources.style.find(
    ({ $ }: { $: { name: string } }) => $.name === 'AppTheme',
  );
  expect(JSON.stringify(theme)).toContain(
    '{"name":"android:useBoundsForWidth","tools:targetApi":"35"},"_":"false"',
  );
});

test('the script can be updated, but nothing is asked for before the consent', () => {
  const { manifest } = projects.android.manifest;
  const settings = manifest.application[0]['meta-data'].map(({ $ }: { $: Record<string, string> }) => [
    $['android:name']?.split('.').at(-1),
    $['android:value'],
  ]);
  expect(Object.fromEntries(settings)).toMatchObject({
    EXPO_UPDATE_URL: sandboxSettings.EXPO_PUBLIC_UPDATE_URL,
    EXPO_UPDATES_CHECK_ON_LAUNCH: 'NEVER',
  });
  expect(projects.ios.expoPlist).toMatchObject({
    EXUpdatesURL: sandboxSettings.EXPO_PUBLIC_UPDATE_URL,
    EXUpdatesCheckOnLaunch: 'NEVER',
  });
});

test('the phones keep no answer of a service', () => {
  const { 'MainApplication.kt': application, 'AppDelegate.swift': delegate } = projects.code;
  expect(application).toMatch(/com\.velmora\.requests\.RequestClient\.install\(\).*loadReactNative\(this\)/s);
  expect(delegate).toMatch(/URLCache\.shared = URLCache\(.*diskCapacity: 0.*startReactNative/s);
});

test('Android sends again by itself only what asks', () => {
  const [, question] = /Regex\("(.+)"/.exec(projects.code['RequestClient.kt']) ?? [];
  const pattern = new RegExp(`^(${question})$`);
  const asks = ({ path }: { path: string }) => pattern.test(path.split('/').at(-1) ?? '');
  const deeds = [withdrawApi.add, publishingApi.publishShop, certificateApi.cancelApply, deliveryApi.deliver];
  const questions = [withdrawApi.info, ordersApi.list, ordersApi.detail, shopDetailApi.get];
  expect([...deeds, ...questions].filter(asks)).toEqual(questions);
});

test('a phone in its dark mode shows the app as light as it is', () => {
  expect(JSON.stringify(projects.android.strings)).toContain(
    '{"name":"expo_system_ui_user_interface_style","translatable":"false"},"_":"light"',
  );
  expect(projects.ios.infoPlist.UIUserInterfaceStyle).toBe('Light');
});

// Xcode 27 builds only what has one. Until the SDK's template does, the README names an older Xcode.
test('the iOS project has no scene manifest', () => {
  expect(projects.ios.infoPlist).not.toHaveProperty('UIApplicationSceneManifest');
});
