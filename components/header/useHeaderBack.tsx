import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { HeaderBackButton } from './HeaderBackButton';

/**
 * Replaces what the header's back arrow does. If `onBack` is undefined, hides the arrow. The back key and the swipe
 * still go back one screen.
 */
export function useHeaderBack(onBack: (() => void) | undefined) {
  const navigation = useNavigation();
  const isShown = onBack !== undefined;
  const back = useStableCallback(() => onBack?.());

  useLayoutEffect(() => {
    navigation.setOptions({
      headerLeft: ({ tintColor }: { tintColor?: string }) =>
        isShown && <HeaderBackButton color={tintColor} onPress={back} />,
    });
  }, [navigation, back, isShown]);
}
