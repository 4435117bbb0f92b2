/*
 * Passes the gray setting straight to the SDK, keeping no state.
 */
import { sdk } from '#/core/platform/sdk/sdk';

export const setGrayScreen = (isGray: boolean) => sdk.grayScreen.setEnabled(isGray);
