import { type BottomTabNavigationOptions, createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Header, type HeaderOptions } from '#/app/header/Header';
import { OwnedTab } from '#/app/pages/OwnedScreens';
import { ScreenBoundary } from '#/app/pages/ScreenBoundary';
import { ScreenFocusScope } from '#/app/pages/ScreenFocusScope';
import { rememberMessageTab } from '#/app/tabs/pendingTab';
import { TAB_ROW_HEIGHT, TabRow } from '#/app/tabs/TabRow';
import { DialogHost } from '#/components/dialogs/DialogHost';
import { usePublishGate } from '#/components/dialogs/usePublishGate';
import { CommonClearColor } from '#/core/constants/colors';
import { TabbarSelectMineNoti } from '#/core/constants/events';
import { appEvents } from '#/core/events/appEvents';
import { passLoginGate, runSellGate } from '#/core/navigation/gates';
import { navigateTo } from '#/core/navigation/navigate';
import type { TabParams } from '#/core/navigation/routes';
import { onBottomTabClick } from '#/core/reports/retentionChecker';
import { dataOrNull } from '#/core/request/outcome';
import { LoginTool } from '#/core/session/LoginTool';
import { Buy } from '#/screens/buy/buy-tab/Buy';
import { Home } from '#/screens/home/home/Home';
import { Mine } from '#/screens/home/mine/Mine';
import { Message } from '#/screens/message/message-tab/Message';

const Tab = createBottomTabNavigator<TabParams>();

const DEFAULT_OPTIONS: BottomTabNavigationOptions = {
  // Every tab does its start-up work when the app starts.
  lazy: false,
  // Only for the Tab key, which then reaches the bar before Home's endless list. The bar itself stays at the bottom.
  tabBarPosition: 'top',
  headerShown: false,
  header: ({ options }) => <Header options={options as HeaderOptions} />,
};

const MESSAGE_OPTIONS: BottomTabNavigationOptions = {
  title: '消息',
  headerShown: true,
  headerTransparent: true,
  headerStyle: { backgroundColor: CommonClearColor },
};

/** The sell tab is only a button: its page is never shown. */
const EmptyGameList = () => null;

async function pressMessage() {
  if (await passLoginGate(undefined, rememberMessageTab)) navigateTo('Message');
}

async function pressMine() {
  if (dataOrNull(await LoginTool.checkLogin())) appEvents.emit(TabbarSelectMineNoti);
}

export function Tabbar() {
  const { showFreeze } = usePublishGate();
  const sceneStyle = { marginBottom: TAB_ROW_HEIGHT + useSafeAreaInsets().bottom };

  function pressSell() {
    onBottomTabClick();
    return runSellGate((freeze) => freeze && showFreeze(freeze));
  }

  return (
    <Tab.Navigator
      tabBar={(props) => <TabRow {...props} gates={{ EmptySell: pressSell, Message: pressMessage }} />}
      screenOptions={{ ...DEFAULT_OPTIONS, sceneStyle }}
      screenLayout={({ children }) => (
        <ScreenFocusScope>
          <OwnedTab>
            <ScreenBoundary>
              <DialogHost>{children}</DialogHost>
            </ScreenBoundary>
          </OwnedTab>
        </ScreenFocusScope>
      )}
    >
      <Tab.Screen name="Home" component={Home} />
      <Tab.Screen name="Buy" component={Buy} />
      <Tab.Screen name="EmptySell" component={EmptyGameList} />
      <Tab.Screen name="Message" component={Message} options={MESSAGE_OPTIONS} />
      <Tab.Screen name="Mine" component={Mine} listeners={{ tabPress: pressMine }} />
    </Tab.Navigator>
  );
}
