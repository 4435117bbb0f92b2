import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { Button } from '#/components/controls/Button';
import { useStableCallback } from '#/core/hooks/useStableCallback';

/** A word is a small target. So presses count over the bar's whole height, and a little to each side of the word. */
const REACH = { top: 4, bottom: 4, left: 12, right: 12 };

/** Puts a text button into the screen's header. Without a `label` there is no button. */
export function useHeaderAction(
  label: string | undefined,
  action: () => unknown,
  textStyle?: StyleProp<TextStyle>,
) {
  const navigation = useNavigation();
  const onPress = useStableCallback(action);

  useLayoutEffect(() => {
    if (!label) return;
    navigation.setOptions({
      headerRight: () => (
        <Button
          label={label}
          variant="text"
          size="medium"
          hitSlop={REACH}
          textStyle={textStyle}
          onPress={onPress}
        />
      ),
    });
    return () => navigation.setOptions({ headerRight: undefined });
  }, [navigation, label, textStyle, onPress]);
}
