import { appEvents } from '#/core/events/appEvents';
import { closeScreen } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';
import { SettingsForm } from './SettingsForm';

/** The first settings for how a merchant receives some goods, made before the first offer for them. */
export function NoReceiveSetting({ route }: ScreenProps<'NoReceiveSetting'>) {
  const { quFuName, goodsTypeIdName, gameId, goodsTypeId, goodsTypeId_z } = route.params;

  function goOn() {
    appEvents.emit('ReceiveSetting', { gameId, goodsTypeId });
    closeScreen(route.key);
  }

  return (
    <SettingsForm
      goods={{ GameId: gameId, GoodsType: goodsTypeId_z || goodsTypeId }}
      routeName={quFuName.slice(0, -1)}
      goodsName={goodsTypeIdName}
      submitLabel="下一步"
      onSaved={goOn}
    />
  );
}
