/** The baseline: the least that can be built from the app's libraries. `#list` opens it at its list. */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { FlashList } from '@shopify/flash-list';
import { registerRootComponent } from 'expo';
import { StyleSheet, Text } from 'react-native';

const TABS = ['首页', '我要买', '我要卖', '消息', '我的'];
const ROWS = Array.from({ length: 2000 }, (_, index) => `第 ${index + 1} 行`);

const Stack = createNativeStackNavigator();
const Tab = createBottomTabNavigator();

const Empty = () => null;

function Tabs() {
  return (
    <Tab.Navigator>
      {TABS.map((name) => (
        <Tab.Screen key={name} name={name} component={Empty} />
      ))}
    </Tab.Navigator>
  );
}

function List() {
  return (
    <FlashList testID="rows" data={ROWS} renderItem={({ item }) => <Text style={styles.row}>{item}</Text>} />
  );
}

function App() {
  return (
    <NavigationContainer>
      <Stack.Navigator
        initialRouteName={location.hash === '#list' ? 'List' : 'Tabs'}
        screenOptions={{ headerShown: false }}
      >
        <Stack.Screen name="Tabs" component={Tabs} />
        <Stack.Screen name="List" component={List} />
      </Stack.Navigator>
    </NavigationContainer>
  );
}

const styles = StyleSheet.create({
  // As high as a goods card, so that as many rows pass in a second.
  row: { height: 134, padding: 16 },
});

registerRootComponent(App);
