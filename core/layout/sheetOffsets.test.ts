/** The offsets on a phone, which is read when the modules load. */
function offsetsOn(OS: string, Version: number, model: string) {
  let offsets: number[] = [];
  jest.isolateModules(() => {
    const { Platform, StatusBar } = require('react-native');
    Object.defineProperties(Platform, { OS: { value: OS }, Version: { value: Version } });
    StatusBar.currentHeight = 24;
    require('#/core/platform/device').device.model = model;
    const sheets: typeof import('#/core/layout/sheetOffsets') = require('#/core/layout/sheetOffsets');
    const { topBarHeight } = require('#/core/constants/metrics');
    const tops = [sheets.getModalMarginTop, sheets.getModalRouteMarginTop, sheets.getModalGoodTypesMarginTop];
    offsets = [sheets.getBelowPhoneTop(), ...tops.map((top) => top(47) - topBarHeight)];
  });
  return offsets;
}

test.each([
  ['android', 28, 'Pixel', [24, 124, 94, 64]],
  ['android', 28, 'V1813BA', [24, 100, 70, 40]],
  ['android', 29, 'Pixel', [0, 100, 70, 40]],
  ['ios', 17, 'iPhone', [0, 147, 117, 117]],
])('sheets under the header on %s %p, %s', (os, version, model, offsets) => {
  expect(offsetsOn(os, version, model)).toEqual(offsets);
});
