// Import this first, since other modules measure the window as they load.
import '#/core/platform/appearance/phoneWidth';
import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import { App } from '#/app/App';
import { startUp } from '#/app/startup/startUp';
import { keepCoveredScreensLaidOut } from '#/core/platform/appearance/coveredScreens';
import { turnFontScalingOff } from '#/core/platform/appearance/fontScaling';
import { loadFonts } from '#/core/platform/appearance/fonts';
import { layTextsOutAsOnPhones } from '#/core/platform/appearance/textLayout';
import { keepFocusBelowHeaders } from '#/core/platform/focus/belowHeaders';
import { listenToPressKeys } from '#/core/platform/focus/pressKeys';
import { keepRowsInOrder } from '#/core/platform/focus/rowOrder';
import { followWheelBeside } from '#/core/platform/gestures/wheelBeside';
import { loadSharedScriptLate } from '#/core/platform/sharedScript';

loadSharedScriptLate();
turnFontScalingOff();
listenToPressKeys();
keepFocusBelowHeaders();
keepRowsInOrder();
followWheelBeside();
layTextsOutAsOnPhones();
keepCoveredScreensLaidOut();
void loadFonts();
startUp();

if (process.env.EXPO_PUBLIC_SANDBOX === '1') require('./testHandle').installTestHandle();

// Register both names: the platform's own native app starts "Trading"; Expo's generated one and the browser start
// "main".
AppRegistry.registerComponent('Trading', () => App);
registerRootComponent(App);
