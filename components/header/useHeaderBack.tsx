import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { HeaderBackButton } from './HeaderBackButton';

/** Makes the header's arrow lead elsewhere. The back key and the swipe still go one screen back. */
export function useHeaderBack(onBack: () => void) {
  const navigation = useNavigation();
  const back = useStableCallback(onBack);

  useLayoutEffect(() => {
    navigation.setOptions({
      headerLeft: ({ tintColor }: { tintColor?: string }) => (
        <HeaderBackButton color={tintColor} onPress={back} />
      ),
    });
  }, [navigation, back]);
}
