import { View } from 'react-native';

export function Buy() {
  return <View />;
}
