/** The offsets on a phone, which is read when the modules load. */
function offsetsOn(OS: string, Version: number, model: string, inset: number) {
  let offsets: number[] = [];
  // The modules read the platform and status bar height as they load, so each case needs a fresh
  // registry, with those values set before the modules are required.
  jest.isolateModules(() => {
    const { Platform, StatusBar } = require('react-native');
    Object.defineProperties(Platform, { OS: { value: OS }, Version: { value: Version } });
    StatusBar.currentHeight = 24;
    require('#/core/platform/device').device.model = model;
    const sheets: typeof import('#/core/platform/appearance/sheetOffsets') = require('#/core/platform/appearance/sheetOffsets');
    const { topBarHeight } = require('#/core/constants/metrics');
    const tops = [sheets.getModalMarginTop, sheets.getModalRouteMarginTop, sheets.getModalGoodTypesMarginTop];
    // Without the header's height, the sheet's own offset and the space above remain: 100 +
    // max(24, 0) = 124 for the first case.
    offsets = [sheets.getBelowPhoneTop(), ...tops.map((top) => top(inset) - topBarHeight)];
  });
  return offsets;
}

// V1813BA counts no status bar for its sheets, yet getBelowPhoneTop still gives 24. On iOS the
// last two tops agree: 47 + 70 = 117.
test.each([
  ['android', 28, 'Pixel', 0, [24, 124, 94, 64]],
  ['android', 28, 'V1813BA', 0, [24, 100, 70, 40]],
  ['android', 29, 'Pixel', 0, [0, 100, 70, 40]],
  ['android', 35, 'Pixel', 24, [0, 124, 94, 64]],
  ['ios', 17, 'iPhone', 47, [0, 147, 117, 117]],
])('sheets under the header on %s %p, %s, inset %p', (os, version, model, inset, offsets) => {
  expect(offsetsOn(os, version, model, inset)).toEqual(offsets);
});
