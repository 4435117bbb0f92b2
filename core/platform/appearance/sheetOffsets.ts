import { statusBarHeight, topBarHeight } from '#/core/constants/metrics';
import { androidApiLevel } from '#/core/platform/androidApiLevel';
import { device } from '#/core/platform/device';

const ANDROID_10 = 29;
/** This model runs an older Android, yet places its dialogs like a newer one. */
const EXCEPTIONAL_MODEL = 'V1813BA';

/** What a panel under the header must add on Android before version 10. */
export const getBelowPhoneTop = () =>
  androidApiLevel !== undefined && androidApiLevel < ANDROID_10 ? (statusBarHeight ?? 0) : 0;

function belowHeader(offset: number, topInset: number) {
  if (androidApiLevel === undefined) return topInset + topBarHeight + offset;
  const statusBar = device.model === EXCEPTIONAL_MODEL ? 0 : getBelowPhoneTop();
  // Where the app draws edge to edge, its dialogs start at the very top as well.
  return offset + topBarHeight + Math.max(statusBar, topInset);
}

// The tops of the goods list's sheets. Each takes the top safe-area inset of the screen being drawn.

export const getModalMarginTop = (topInset: number) => belowHeader(100, topInset);

export const getModalRouteMarginTop = (topInset: number) => belowHeader(70, topInset);

export const getModalGoodTypesMarginTop = (topInset: number) =>
  belowHeader(androidApiLevel === undefined ? 70 : 40, topInset);
