import type { AreaScreens } from '#/core/navigation/routes';
import { MyCollection } from '#/screens/home/collection/MyCollection';
import { NotionPermisonView } from '#/screens/home/notification-permission/NotionPermisonView';
import { ReceiveRoleManger } from '#/screens/home/receive-roles/ReceiveRoleManger';

export const screens: AreaScreens<'home'> = {
  MyCollection,
  NotionPermisonView,
  ReceiveRoleManger,
};
