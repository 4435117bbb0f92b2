import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { Platform } from 'react-native';
import { Header } from '#/app/header/Header';
import { OwnedScreen } from '#/app/pages/OwnedScreen';
import { ScreenBoundary } from '#/app/pages/ScreenBoundary';
import { ScreenFocusScope } from '#/app/pages/ScreenFocusScope';
import { AreaScreen } from '#/app/routes/AreaScreen';
import { OPTION_SETS, type OptionSetName, type RouteOptions } from '#/app/routes/optionSets';
import { ROUTE_TABLE, type RouteRow } from '#/app/routes/routeTable';
import { Tabbar } from '#/app/tabs/Tabbar';
import type { Area, RootStackParams, ScreenName, ScreenProps } from '#/core/navigation/routes';

const Stack = createNativeStackNavigator<RootStackParams>();

const DEFAULT_OPTIONS: RouteOptions = {
  header: ({ options, back, navigation }) => <Header options={options} onBack={back && navigation.goBack} />,
};

const SHEETS_THAT_LEAD_ON: string[] = [
  'Login',
  'OneKeyLogin',
  'OrdinaryOrderSureModal',
  'ShopMallOrderSureModal',
  'ShippingOrderSureNewModal',
  'Sell',
] satisfies ScreenName[];

/** Above a modal, iOS would show a screen as a card that leaves the sheet peeking out behind it. */
function optionsOf({
  route,
  navigation,
}: Pick<ScreenProps<keyof RootStackParams>, 'route' | 'navigation'>): RouteOptions {
  if (Platform.OS !== 'ios') return DEFAULT_OPTIONS;
  const { routes } = navigation.getState();
  const index = routes.findIndex(({ key }) => key === route.key);
  const isAboveSheet = routes
    .slice(0, index < 0 ? undefined : index)
    .some(({ name }) => SHEETS_THAT_LEAD_ON.includes(name));
  return isAboveSheet ? { ...DEFAULT_OPTIONS, presentation: 'fullScreenModal' } : DEFAULT_OPTIONS;
}

const INITIAL_PARAMS: { [Name in ScreenName]?: Partial<RootStackParams[Name]> } = {
  OrdinaryOrderSureModal: { isModal: true },
};

function screensOf(area: Area) {
  const AreaRoute = (props: ScreenProps<ScreenName>) => <AreaScreen area={area} {...props} />;
  const rows = Object.entries(ROUTE_TABLE[area]) as [ScreenName, RouteRow][];

  return rows.map(([name, [title, ...sets]]) => {
    const options: RouteOptions = Object.assign(
      { title },
      ...sets.map((set) => set in OPTION_SETS && OPTION_SETS[set as OptionSetName]),
    );
    return (
      <Stack.Screen
        key={name}
        name={name}
        component={AreaRoute}
        initialParams={INITIAL_PARAMS[name]}
        options={
          sets.includes('titled')
            ? ({ route: { params } }) => ({ ...options, title: params?.title || title })
            : options
        }
      />
    );
  });
}

const SCREENS = (Object.keys(ROUTE_TABLE) as Area[]).flatMap(screensOf);

export function RootStack() {
  return (
    <Stack.Navigator
      screenOptions={optionsOf}
      screenLayout={({ children, route }) => (
        <ScreenFocusScope>
          {route.name === 'Tabbar' ? (
            <ScreenBoundary>{children}</ScreenBoundary>
          ) : (
            <OwnedScreen routeKey={route.key}>
              <ScreenBoundary canGoBack>{children}</ScreenBoundary>
            </OwnedScreen>
          )}
        </ScreenFocusScope>
      )}
    >
      <Stack.Screen name="Tabbar" component={Tabbar} options={{ title: '', headerShown: false }} />
      {SCREENS}
    </Stack.Navigator>
  );
}
