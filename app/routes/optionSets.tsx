import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { HeaderOptions } from '#/app/header/Header';
import { LoginCloseButton } from '#/app/header/LoginCloseButton';
import { CommonTransparent, CommonWhite } from '#/core/constants/colors';
import { device } from '#/core/platform/device';

export type RouteOptions = NativeStackNavigationOptions & Pick<HeaderOptions, 'isTitleUnpadded'>;

const seeThrough = { backgroundColor: CommonTransparent };

export const OPTION_SETS = {
  noHeader: { headerShown: false },
  floating: { headerTransparent: true },
  white: { headerStyle: { backgroundColor: CommonWhite } },
  whiteTint: { headerTintColor: CommonWhite },
  whiteTitle: { headerTitleStyle: { color: CommonWhite } },
  unpaddedTitle: { isTitleUnpadded: true },
  noSwipeBack: { gestureEnabled: false },
  // From iOS 26 on, a back swipe can start anywhere. Moving a web page or closing an open row would leave the screen.
  swipeBackFromEdge: { fullScreenGestureEnabled: false },
  fade: { animation: 'fade' },
  // Not `containedTransparentModal`: when it closes together with a modal above it, iOS leaves it there, invisible and
  // covering everything.
  transparentModal: { presentation: 'transparentModal', contentStyle: seeThrough },
  modalSheet: {
    presentation: 'transparentModal',
    animation: 'fade',
    contentStyle: seeThrough,
    headerTransparent: true,
    headerBackVisible: false,
    headerStyle: { backgroundColor: 'rgba(0, 0, 0, 0.1)' },
  },
  loginSheet: {
    presentation: device.os === 'android' ? 'card' : 'transparentModal',
    contentStyle: { backgroundColor: CommonWhite },
    headerLeft: ({ tintColor }) => <LoginCloseButton color={tintColor} />,
  },
} satisfies Record<string, RouteOptions>;

export type OptionSetName = keyof typeof OPTION_SETS;

/** The options that a row of the route table names. Skips words that are no option, such as 'titled'. */
export const optionsNamed = (names: readonly string[]): RouteOptions =>
  Object.assign({}, ...names.map((name) => name in OPTION_SETS && OPTION_SETS[name as OptionSetName]));
