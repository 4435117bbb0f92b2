import { PublishPage } from '#/components/form/publish/page/PublishPage';
import type { ScreenProps } from '#/core/navigation/routes';

export const PublishGameCoins = ({ route }: ScreenProps<'PublishGameCoins'>) => (
  <PublishPage kind="coins" params={route.params} />
);
