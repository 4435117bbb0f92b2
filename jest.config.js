const { sharedCache } = require('./scripts/lib/sharedCache.js');
const { workersFor } = require('./scripts/lib/workers.js');

const TOOLS = ['<rootDir>/sandbox/', '<rootDir>/scripts/'];

/** Packages that are published for Metro, and that Node cannot run as they are. */
const UNCOMPILED = [
  '@?react-native',
  '@?expo',
  '@react-navigation',
  'standard-navigation',
  '@shopify/flash-list',
  '@preeternal',
];

/** Third-party modules whose work is done in native code, and the stand-in for each. */
const STAND_INS = {
  '@preeternal/react-native-cookie-manager': 'cookies',
  '@react-native-async-storage/async-storage': 'asyncStorage',
  'expo-application': 'application',
  'expo-clipboard': 'clipboard',
  'expo-crypto': 'crypto',
  'expo-file-system': 'fileSystem',
  'expo-image-manipulator': 'imageManipulator',
  'expo-image-picker': 'imagePicker',
  'expo-media-library(/legacy)?': 'mediaLibrary',
  'expo-notifications': 'notifications',
  'expo-secure-store': 'secureStore',
  'expo-video': 'video',
  'react-native-pager-view': 'pagerView',
  'react-native-webview': 'webView',
};

const RETRIES = '<rootDir>/testing/jest/retries.js';

const shared = (name) => ({
  displayName: name,
  // A fixed id and folder let all checkouts share what has been compiled.
  id: `velmora-${name}`,
  cacheDirectory: sharedCache('velmora-jest'),
  modulePathIgnorePatterns: ['<rootDir>/(\\.cache|dist|android|ios)/'],
});

const compile = (platform) => ({ '\\.[jt]sx?$': ['<rootDir>/testing/jest/transformer.js', { platform }] });

function phone(platform, testMatch) {
  const { watchPlugins: _, ...preset } = require(`jest-expo/${platform}/jest-preset`);
  return {
    ...preset,
    ...shared(platform),
    testMatch,
    testPathIgnorePatterns: ['/node_modules/', ...TOOLS],
    runtime: require.resolve('./testing/jest/runtime.js'),
    resolver: '<rootDir>/testing/jest/resolver.js',
    transform: { ...preset.transform, ...compile(platform) },
    transformIgnorePatterns: [`/node_modules/(?!${UNCOMPILED.join('|')})`],
    moduleNameMapper: {
      ...preset.moduleNameMapper,
      ...Object.fromEntries(
        Object.entries(STAND_INS).map(([module, file]) => [
          `^${module}$`,
          `<rootDir>/testing/stand-ins/${file}`,
        ]),
      ),
      '^lucide-react-native/icons/(.*)$': '<rootDir>/node_modules/lucide-react-native/dist/cjs/icons/$1.js',
      '^lucide-react-native$': '<rootDir>/node_modules/lucide-react-native/dist/cjs/lucide-react-native.js',
    },
    setupFiles: [...preset.setupFiles, '<rootDir>/testing/jest/phone.ts'],
    clearMocks: true,
    // React and the sandbox's replies go through these, and must not wait for a fake clock.
    fakeTimers: { doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate', 'clearImmediate'] },
    setupFilesAfterEnv: [RETRIES, '<rootDir>/testing/jest/overrun.ts', '<rootDir>/testing/jest/lifecycle.ts'],
  };
}

process.env.TZ = 'Asia/Shanghai';

module.exports = {
  // A worker can take up to 2.5 GB, counting its share of what runs beside the tests.
  maxWorkers: workersFor(2.5e9),
  // The first test of a file pays for compiling whatever it loads.
  testTimeout: 60_000,
  // A worker's memory grows slowly, and the one that replaces it has to load everything again.
  workerIdleMemoryLimit: '1500MB',
  projects: [
    phone('android', ['**/*.test.{ts,tsx}']),
    phone('ios', ['**/*.test.tsx']),
    {
      ...shared('node'),
      testMatch: TOOLS.map((folder) => `${folder}**/*.test.ts`),
      transform: compile('web'),
      moduleNameMapper: { '^#/(.*)$': '<rootDir>/$1' },
      setupFilesAfterEnv: [RETRIES],
    },
  ],
};
