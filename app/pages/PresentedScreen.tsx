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
 * A screen as iOS presents it: as a modal it comes over the dialogs and toasts that are there, and it may have to stay
 * for a while after it was closed, which ends what it does all the same.
 */
export function PresentedScreen({ routeKey, isModal, children }: PresentedScreenProps) {
  const navigation = useNavigation<NativeStackNavigationProp<RootStackParams>>();
  const isOpen = useNavigationState((state) => plannedRoutes(state).some(({ key }) => key === routeKey));

  // A mere effect can still be waiting when the event comes, which is handled first.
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
