import { setGrayScreen } from '#/core/platform/appearance/grayScreen';
import { device } from '#/core/platform/device';
import { compareVersion } from '#/core/text/compareVersion';

const LAST_VERSION_WITHOUT_GRAY = { ios: '3.0.0', android: '4.0.4', web: undefined };

function setWherePossible(isGray: boolean) {
  if (compareVersion(device.version, LAST_VERSION_WITHOUT_GRAY[device.os]) === 1) setGrayScreen(isGray);
}

export const GrayScreenHelper = {
  setEnableGrayScreen: () => setWherePossible(true),
  disableGrayScreen: () => setWherePossible(false),
};
