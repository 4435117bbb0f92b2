import { useNavigation, useNavigationState } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { type ReactNode, useLayoutEffect } from 'react';
import { raiseLayers } from '#/components/dialogs/layers';
import type { RootStackParams } from '#/core/navigation/routes';
import { plannedRoutes } from '#/core/navigation/stackPlan';

interface PresentedScreenProps {
  routeKey: string;
  isModal: boolean;
  children: ReactNode;
}

/**
 * A screen on iOS. iOS draws a new modal over open dialogs and toasts, so this component raises them above the modal
 * again. iOS can keep a closed screen mounted until the modals above it have closed (`modalStack.ts`), so this
 * component unmounts the screen's content at once.
 */
export function PresentedScreen({ routeKey, isModal, children }: PresentedScreenProps) {
  const navigation = useNavigation<NativeStackNavigationProp<RootStackParams>>();
  const isOpen = useNavigationState((state) => plannedRoutes(state).some(({ key }) => key === routeKey));

  // Not `useEffect`, which could subscribe only after the event has fired.
  useLayoutEffect(() => {
    if (!isModal) return;
    const stop = navigation.addListener('transitionStart', () => {
      stop();
      raiseLayers();
    });
    return stop;
  }, [navigation, isModal]);

  return isOpen ? children : null;
}
