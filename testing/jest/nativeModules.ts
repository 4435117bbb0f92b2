// The stand-ins that libraries bring themselves. Ours are in ../stand-ins, listed in jest.config.js.
import '@shopify/flash-list/jestSetup';
import 'react-native-gesture-handler/jestSetup';

jest.mock('react-native-reanimated', () => jest.requireActual('react-native-reanimated/mock'));
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

// React Native defines `self` when it starts, which the preset skips.
Object.assign(globalThis, { self: globalThis });
