import { StyleSheet } from 'react-native';
import { InlineLink } from '#/components/controls/InlineLink';
import { themeTint } from '#/core/constants/theme';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';

/** Opens a URL in the app, and only once for the double tap that selects a word. */
export const useLinkPress = () =>
  useSubmitLock((_, address: string) => NavigationHelper.pushToWebView('', address));

/** A URL inside a text. */
export function Link({ address, isOnOrange = false }: { address: string; isOnOrange?: boolean }) {
  const open = useLinkPress();
  return (
    <InlineLink onPress={() => open(address)} style={[styles.link, isOnOrange && styles.linkOnOrange]}>
      {address}
    </InlineLink>
  );
}

const styles = StyleSheet.create({
  link: { color: '#326FB3' },
  // Blue cannot be read on orange.
  linkOnOrange: { backgroundColor: themeTint },
});
