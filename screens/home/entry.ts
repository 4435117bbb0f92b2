import type { AreaScreens } from '#/core/navigation/routes';
import { MyCollection } from '#/screens/home/collection/MyCollection';
import { ReceiveRoleManger } from '#/screens/home/receive-roles/ReceiveRoleManger';
import { NotionPermisonView } from './NotionPermisonView';

export const screens: AreaScreens<'home'> = {
  MyCollection,
  NotionPermisonView,
  ReceiveRoleManger,
};
