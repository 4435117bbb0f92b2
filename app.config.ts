import type { ExpoConfig } from 'expo/config';
import { version } from './package.json';

const APP_ID = process.env.EXPO_PUBLIC_PACKAGE_NAME ?? 'com.velmora.app';
const BUILD_NUMBER = 328;
const UPDATE_ADDRESS = process.env.EXPO_PUBLIC_UPDATE_URL;
const BRAND_COLOR = '#F57B1B';

const CAMERA_TEXT = '用于拍摄商品截图、交易凭证和聊天中发送的照片或视频';
const PHOTOS_TEXT = '用于选择商品截图、交易凭证和聊天中发送的照片或视频';
const SAVE_PHOTOS_TEXT = '用于将图片和交易凭证保存到相册';
const MICROPHONE_TEXT = '用于在拍摄视频时录制声音';

const config: ExpoConfig = {
  name: 'Velmora',
  slug: 'velmora',
  version,
  scheme: 'veltrade',
  orientation: 'portrait',
  // Android would otherwise draw light placeholders and bar icons on the app's white pages at night.
  userInterfaceStyle: 'light',
  platforms: ['android', 'ios', 'web'],
  icon: './assets/app/icon.png',
  // The app looks for updates itself, once the user has accepted the privacy terms.
  updates: { url: UPDATE_ADDRESS, checkAutomatically: 'NEVER' },
  // A script update runs only in the app version that it was made for.
  runtimeVersion: version,
  android: {
    package: APP_ID,
    versionCode: BUILD_NUMBER,
    allowBackup: false,
    blockedPermissions: [
      // Two that the SDK's template and the notifications bring along, and that nothing here needs.
      'android.permission.SYSTEM_ALERT_WINDOW',
      'android.permission.RECEIVE_BOOT_COMPLETED',
      // With it, "select photos" would be a refusal of the two permissions that the album asks for.
      'android.permission.READ_MEDIA_VISUAL_USER_SELECTED',
      // Videos are recorded by the camera's own app, and no page may record.
      'android.permission.RECORD_AUDIO',
    ],
    adaptiveIcon: { foregroundImage: './assets/app/icon-foreground.png', backgroundColor: BRAND_COLOR },
  },
  ios: {
    bundleIdentifier: APP_ID,
    buildNumber: String(BUILD_NUMBER),
    infoPlist: {
      LSApplicationQueriesSchemes: ['alipay', 'alipays', 'weixin', 'mqq', 'mqqwpa'],
      // The system's own views, such as the camera, then speak the user's language.
      CFBundleAllowMixedLocalizations: true,
    },
  },
  web: { lang: 'zh-CN', output: 'single', favicon: './assets/app/favicon.png' },
  plugins: [
    './plugins/activity',
    './plugins/requests',
    'expo-font',
    'expo-image',
    'expo-video',
    'expo-notifications',
    ['expo-secure-store', { faceIDPermission: false }],
    ['expo-splash-screen', { image: './assets/app/splash.png', imageWidth: 120, backgroundColor: '#FFFFFF' }],
    [
      'expo-image-picker',
      { cameraPermission: CAMERA_TEXT, photosPermission: PHOTOS_TEXT, microphonePermission: MICROPHONE_TEXT },
    ],
    [
      'expo-media-library',
      {
        photosPermission: PHOTOS_TEXT,
        savePhotosPermission: SAVE_PHOTOS_TEXT,
        granularPermissions: ['photo', 'video'],
      },
    ],
  ],
  experiments: { reactCompiler: true, baseUrl: process.env.WEB_BASE_PATH },
};

export default config;
