import { View } from 'react-native';

export function Mine() {
  return <View />;
}
