import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { ReactNode } from 'react';
import { Platform } from 'react-native';
import { Header } from '#/app/header/Header';
import { OwnedScreens } from '#/app/pages/OwnedScreens';
import { PresentedScreen } from '#/app/pages/PresentedScreen';
import { ScreenBoundary } from '#/app/pages/ScreenBoundary';
import { ScreenFocusScope } from '#/app/pages/ScreenFocusScope';
import { AreaScreen } from '#/app/routes/AreaScreen';
import { hasModal, presentInOrder } from '#/app/routes/modalStack';
import { optionsNamed, type RouteOptions } from '#/app/routes/optionSets';
import { ROUTE_TABLE, type RouteRow } from '#/app/routes/routeTable';
import { Tabbar } from '#/app/tabs/Tabbar';
import { DialogHost } from '#/components/dialogs/DialogHost';
import type { Area, RootStackParams, ScreenName, ScreenProps } from '#/core/navigation/routes';

const Stack = createNativeStackNavigator<RootStackParams>();

const DEFAULT_OPTIONS: RouteOptions = {
  header: ({ options, back, navigation }) => <Header options={options} onBack={back && navigation.goBack} />,
};

const isIos = Platform.OS === 'ios';

function optionsOf({
  route,
  navigation,
}: Pick<ScreenProps<keyof RootStackParams>, 'route' | 'navigation'>): RouteOptions {
  const { routes } = navigation.getState();
  const index = routes.findIndex(({ key }) => key === route.key);
  const isAboveModal = isIos && hasModal(routes.slice(0, index < 0 ? undefined : index));
  return isAboveModal ? { ...DEFAULT_OPTIONS, presentation: 'fullScreenModal' } : DEFAULT_OPTIONS;
}

const INITIAL_PARAMS: { [Name in ScreenName]?: Partial<RootStackParams[Name]> } = {
  OrdinaryOrderSureModal: { isModal: true },
};

function screensOf(area: Area) {
  const AreaRoute = (props: ScreenProps<ScreenName>) => <AreaScreen area={area} {...props} />;
  const rows = Object.entries(ROUTE_TABLE[area]) as [ScreenName, RouteRow][];

  return rows.map(([name, [title, ...sets]]) => {
    const options = { title, ...optionsNamed(sets) };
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

interface LayoutProps {
  route: { key: string; name: string };
  options: RouteOptions;
  children: ReactNode;
}

function ScreenLayout({ route: { key, name }, options: { presentation = 'card' }, children }: LayoutProps) {
  const isTabbar = name === 'Tabbar';
  const screen = (
    <ScreenBoundary canGoBack={!isTabbar}>
      <DialogHost>{children}</DialogHost>
    </ScreenBoundary>
  );
  if (isTabbar) {
    return (
      <>
        {screen}
        <OwnedScreens />
      </>
    );
  }
  if (!isIos) return screen;
  return (
    <PresentedScreen routeKey={key} isModal={presentation !== 'card'}>
      {screen}
    </PresentedScreen>
  );
}

export function RootStack() {
  return (
    <Stack.Navigator
      UNSTABLE_router={isIos ? presentInOrder : undefined}
      screenOptions={optionsOf}
      screenLayout={(screen) => (
        <ScreenFocusScope>
          <ScreenLayout {...screen} />
        </ScreenFocusScope>
      )}
    >
      <Stack.Screen name="Tabbar" component={Tabbar} options={{ title: '', headerShown: false }} />
      {SCREENS}
    </Stack.Navigator>
  );
}
