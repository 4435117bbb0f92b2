import type { AreaScreens } from '#/core/navigation/routes';
import { MyCollection } from '#/screens/home/collection/MyCollection';

export const screens: AreaScreens<'home'> = { MyCollection };
