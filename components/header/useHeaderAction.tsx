import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { fontSize } from '#/core/constants/theme';
import { useStableCallback } from '#/core/hooks/useStableCallback';

/** Puts a button of one word into the screen's header. No word, no button. */
export function useHeaderAction(label: string | undefined, action: () => unknown) {
  const navigation = useNavigation();
  const onPress = useStableCallback(action);

  useLayoutEffect(() => {
    navigation.setOptions({
      headerRight: ({ tintColor }: { tintColor?: string }) =>
        label && (
          <Touchable label={label} hitSlop={12} onPress={onPress}>
            <Text style={[styles.label, { color: tintColor }]}>{label}</Text>
          </Touchable>
        ),
    });
  }, [navigation, label, onPress]);
}

const styles = StyleSheet.create({
  label: { fontSize: fontSize.label },
});
