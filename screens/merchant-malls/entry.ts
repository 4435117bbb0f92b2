import type { AreaScreens } from '#/core/navigation/routes';

export const screens: AreaScreens<'merchant-malls'> = {};
