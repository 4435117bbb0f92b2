import {
  AndroidConfig,
  type ConfigPlugin,
  withAndroidManifest,
  withAndroidStyles,
} from 'expo/config-plugins';

const { Manifest, Styles } = AndroidConfig;

/** Those that the SDK's template leaves out. Together with its own these are all that Android knows. */
const CHANGES = [
  'colorMode',
  'density',
  'fontScale',
  'fontWeightAdjustment',
  'grammaticalGender',
  'layoutDirection',
  'locale',
  'mcc',
  'mnc',
  'navigation',
  'touchscreen',
];

/** Android closes every screen when the phone's settings change in a way that the app does not claim to follow. */
const withEveryChange: ConfigPlugin = (config) =>
  withAndroidManifest(config, (android) => {
    const { $: attributes } = Manifest.getMainActivityOrThrow(android.modResults);
    const claimed = attributes['android:configChanges']?.split('|') ?? [];
    attributes['android:configChanges'] = [...new Set([...claimed, ...CHANGES])].join('|');
    return android;
  });

/** From Android 15 on, texts are broken by their ink. React Native measures them by their advance, as before. */
const withWholeTexts: ConfigPlugin = (config) =>
  withAndroidStyles(config, (android) => {
    android.modResults = Styles.assignStylesValue(android.modResults, {
      add: true,
      parent: Styles.getAppThemeGroup(),
      name: 'android:useBoundsForWidth',
      value: 'false',
      targetApi: '35',
    });
    return android;
  });

const withActivity: ConfigPlugin = (config) => withWholeTexts(withEveryChange(config));

export default withActivity;
