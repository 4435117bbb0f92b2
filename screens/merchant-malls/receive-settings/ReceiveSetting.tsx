import { appEvents } from '#/core/events/appEvents';
import { closeScreen } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { SettingsForm } from './SettingsForm';

/** Changes how a merchant takes the goods of an offer. */
export function ReceiveSetting({ route }: ScreenProps<'ReceiveSetting'>) {
  const { GameId, GoodsType, GameQuFuName, GameGoodsName } = route.params.item;

  function finish() {
    ToastUtil.showText('保存成功');
    appEvents.emit('ReceivingStoreManagement');
    closeScreen(route.key);
  }

  return (
    <SettingsForm
      goods={{ GameId, GoodsType }}
      routeName={GameQuFuName}
      goodsName={GameGoodsName}
      submitLabel="确定"
      onSaved={finish}
    />
  );
}
