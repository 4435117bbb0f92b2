import { createNavigationContainerRef } from '@react-navigation/native';
import type { RootStackParams } from '#/core/navigation/routes';

/** The navigation container, for code outside the screens. Prefer the functions of `navigate.ts`. */
export const navigationRef = createNavigationContainerRef<RootStackParams>();
