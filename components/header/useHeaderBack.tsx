import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { HeaderBackButton } from './HeaderBackButton';

/**
 * Makes the header's arrow lead elsewhere, or takes it away when nothing is given. The back key and the swipe still go
 * one screen back.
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
