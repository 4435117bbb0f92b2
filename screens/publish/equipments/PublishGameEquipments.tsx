import { PublishPage } from '#/components/form/publish/page/PublishPage';
import type { ScreenProps } from '#/core/navigation/routes';

/** Publishes everything that is neither game coins nor an account. */
export const PublishGameEquipments = ({ route }: ScreenProps<'PublishGameEquipments'>) => (
  <PublishPage kind="equipments" params={route.params} />
);
