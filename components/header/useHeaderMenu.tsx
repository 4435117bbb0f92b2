import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { HeaderMenu } from './HeaderMenu';

interface HeaderMenuOptions {
  tintColor?: string;
  /** Further buttons, left of the more button. */
  before?: ReactNode;
}

/** Puts the more button and its menu into the screen's header. The screen draws nothing for it. */
export function useHeaderMenu({ tintColor, before }: HeaderMenuOptions = {}) {
  const navigation = useNavigation();

  useLayoutEffect(() => {
    navigation.setOptions({
      headerRight: () => (
        <View style={[CommonStyle.viewRow, styles.row]}>
          {before}
          <HeaderMenu tintColor={tintColor} />
        </View>
      ),
    });
  }, [navigation, tintColor, before]);
}

const styles = StyleSheet.create({
  // The header pads its right side, and the button has blank space of its own.
  row: { marginRight: -10 },
});
