import { StyleSheet, Text } from 'react-native';
import { themeTint } from '#/core/constants/theme';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';

/** An address inside a text. */
export function Link({ address, isOnOrange = false }: { address: string; isOnOrange?: boolean }) {
  return (
    <Text
      role="link"
      onPress={() => NavigationHelper.pushToWebView('', address)}
      style={[styles.link, isOnOrange && styles.linkOnOrange]}
    >
      {address}
    </Text>
  );
}

const styles = StyleSheet.create({
  link: { color: '#326FB3' },
  // Blue cannot be read on orange.
  linkOnOrange: { backgroundColor: themeTint },
});
