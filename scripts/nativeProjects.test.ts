import { execFileSync } from 'node:child_process';
import { join } from 'node:path';
import { shopDetailApi } from '#/core/api/goods/shopDetail';
import { withdrawApi } from '#/core/api/newpay/withdraw';
import { ordersApi } from '#/core/api/order/orders';
import type { Endpoint } from '#/core/api/service';
import { sandboxSettings } from '#/sandbox/settings';
import { filesUnder } from '#/scripts/lib/files';
import { ROOT } from '#/scripts/lib/paths';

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

test('Android wraps a text where React Native has measured that it wraps', () => {
  const theme = projects.android.styles.resources.style.find(
    ({ $ }: { $: { name: string } }) => $.name === 'AppTheme',
  );
  expect(JSON.stringify(theme)).toContain(
    '{"name":"android:useBoundsForWidth","tools:targetApi":"35"},"_":"false"',
  );
});

test('script updates are set up, but none is looked for at the launch, before the user consents', () => {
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

test('the phones store no answers of the services', () => {
  const { 'MainApplication.kt': application, 'AppDelegate.swift': delegate } = projects.code;
  expect(application).toMatch(/com\.velmora\.requests\.RequestClient\.install\(\).*loadReactNative\(this\)/s);
  expect(delegate).toMatch(/URLCache\.shared = URLCache\(.*diskCapacity: 0.*startReactNative/s);
});

/** The GETs that change something or use up a code, by the last part of their path. */
const WRITES = `
  AddAlipay AddBank AddBankCardAuthentication AddPayPassword SetPayPasswordAuthentication CheckPayPasswordAuthentication
  EditPayPassword GetPayParamInfo GetPayParamInfoForDiamond JDBindCardApply DeleteCardJd SetDefaultCardJD SetDefault Add
  PayOrders BuyFlowPacket SetUse AppendDeposit GiveCustomerServiceGift ExchangeCDKey UpdateSignState
  PublishShop EditShop SetTop ChangeOnlineState ContactSeller ClearShopListCode AddModel RemoveModel Delete
  DeliverGoods LoginGame RemindDeliverGoods ConfirmBuy UpdateShoppingAttribute DownloadCercificateImgAuthentication
  GetGameAccount GetFirstChargeAccount DeleteReceiveGoodsRole SendOrderChatDispose SendCustomOrderChatConfig
  Accept Reject Recall Cancel CancelApply CancelExitApply ApplyFailKnow AddRangeFailKnow SwitchOpenStatus
  MemberHideDialog TransferPeople DialogEndByUser AppraiseResult SaveEquipmentId SaveVelpushVisitData
  ThirdPartyBindingRedirect AuthorizeRedirect SetPassword EditPassword SetPasswordAuthentication
  CheckPasswordAuthentication SetDefaultConfiguration ChangeAvatar AlipayFaceCertify ModifyBindMobileForAlipayFace
  AlipayFaceAuthenticationInitialize AlipayFaceAuthenticationCertify UnBindingByIdUserSide
  BindingPhoneVerify BindingPhone ChangeBindingPhoneVerify ChangeBindingPhone
  BindingEmailVerify BindingEmail ChangeBindingEmailVerify ChangeBindingEmail
  SendVerfiyCodeToBindingId SendVerfiyCodeByEncryptCode SendVerfiyCodeByFindPwd SendVerifyCode SendVerifyCodeLimitTimes
`
  .trim()
  .split(/\s+/);

const operationOf = ({ path }: Pick<Endpoint, 'path'>) => path.split('/').at(-1) ?? '';

test('Android repeats no GET that changes something', () => {
  const modules = filesUnder(join(ROOT, 'core/api')).filter((file) => !file.includes('.test.'));
  const declared = modules
    .flatMap((file) => Object.values<Record<string, Partial<Endpoint>>>(require(file)))
    .flatMap((api) => Object.values(api))
    .flatMap(({ method, path }) => (method === 'get' && path ? [operationOf({ path })] : []));
  expect(declared).toEqual(expect.arrayContaining(WRITES));

  const [, reads] = /Regex\("(.+)"/.exec(projects.code['RequestClient.kt']) ?? [];
  const pattern = new RegExp(`^(${reads})$`);
  const readNames = [withdrawApi.info, ordersApi.list, ordersApi.detail, shopDetailApi.get].map(operationOf);
  expect([...WRITES, ...readNames].filter((name) => pattern.test(name))).toEqual(readNames);
});

test('the app stays light on a phone in dark mode', () => {
  expect(JSON.stringify(projects.android.strings)).toContain(
    '{"name":"expo_system_ui_user_interface_style","translatable":"false"},"_":"light"',
  );
  expect(projects.ios.infoPlist.UIUserInterfaceStyle).toBe('Light');
});

// Apps built with Xcode 27 need one to start. Until the SDK's template has one, the README names an older Xcode.
test('the iOS project has no scene manifest', () => {
  expect(projects.ios.infoPlist).not.toHaveProperty('UIApplicationSceneManifest');
});
