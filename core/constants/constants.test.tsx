import { Dimensions, Platform } from 'react-native';
import { BundleVersion, ClientType, ISWAP } from './build';
import * as events from './events';
import { deviceH, pxToDp, screenWidth, topBarHeight } from './metrics';

test('Android and iOS each have their own version and bar height', () => {
  expect({ BundleVersion, ClientType, ISWAP, topBarHeight }).toEqual({
    ClientType: '3',
    ISWAP: 'false',
    ...(Platform.OS === 'ios'
      ? { BundleVersion: '2.0.0', topBarHeight: 44 }
      : { BundleVersion: '4.0.0', topBarHeight: 56 }),
  });
});

test('the metrics stay as they were measured at the start', () => {
  const measured = { window: Dimensions.get('window'), screen: Dimensions.get('screen') };
  expect([screenWidth, deviceH]).toEqual([measured.window.width, measured.screen.height]);

  Dimensions.set({ window: { ...measured.window, width: 100 } });
  const designWidth = pxToDp(375);
  Dimensions.set(measured);
  expect(designWidth).toBe(measured.window.width);
});

test("no event goes out under another's name", () => {
  expect(Object.values(events)).toEqual(Object.keys(events));
});
