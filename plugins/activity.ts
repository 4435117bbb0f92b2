import {
  AndroidConfig,
  type ConfigPlugin,
  withAndroidManifest,
  withAndroidStyles,
} from 'expo/config-plugins';

const { Manifest, Styles } = AndroidConfig;

/** The changes that the SDK's template leaves out. With the template's own, these are all that Android knows. */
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

/** Android closes every screen when a setting of the phone changes that `configChanges` doesn't list. */
const withEveryChange: ConfigPlugin = (config) =>
  withAndroidManifest(config, (android) => {
    const { $: attributes } = Manifest.getMainActivityOrThrow(android.modResults);
    const claimed = attributes['android:configChanges']?.split('|') ?? [];
    attributes['android:configChanges'] = [...new Set([...claimed, ...CHANGES])].join('|');
    return android;
  });

/** Android 15 and later wrap a text by its drawn width, but React Native still measures its advance width. */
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
