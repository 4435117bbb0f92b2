import type { AreaScreens } from '#/core/navigation/routes';
import { ThirdBindSet } from './bindings/ThirdBindSet';

export const screens: AreaScreens<'security'> = {
  ThirdBindSet,
};
