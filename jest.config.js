const { tmpdir } = require('node:os');
const { join } = require('node:path');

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

/** Third-party modules whose work is done in native code, and what plays their part. */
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
  cacheDirectory: join(tmpdir(), 'velmora-jest'),
  modulePathIgnorePatterns: ['<rootDir>/(\\.cache|dist|android|ios)/'],
});

const compile = (platform) => ({ '\\.[jt]sx?$': ['<rootDir>/testing/jest/transformer.js', { platform }] });

function phone(name, platform, testMatch) {
  const { watchPlugins: _, ...preset } = require(`jest-expo/${platform}/jest-preset`);
  return {
    ...preset,
    ...shared(name),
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
  maxWorkers: process.env.WORKERS ?? '50%',
  // The first test of a file pays for compiling whatever it loads.
  testTimeout: 60_000,
  // Every test loads the app anew, and a worker would grow by gigabytes in a long run.
  workerIdleMemoryLimit: '500MB',
  projects: [
    phone('rules', 'android', ['**/*.test.ts']),
    phone('android', 'android', ['**/*.test.tsx']),
    phone('ios', 'ios', ['**/*.test.tsx']),
    {
      ...shared('node'),
      testMatch: TOOLS.map((folder) => `${folder}**/*.test.ts`),
      transform: compile('web'),
      moduleNameMapper: { '^#/(.*)$': '<rootDir>/$1' },
      setupFilesAfterEnv: [RETRIES],
    },
  ],
};
