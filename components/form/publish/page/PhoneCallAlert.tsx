import { CommonAlert } from '#/components/dialogs/CommonAlert';
import { changePhoneCallSetting } from '#/core/queries/selling';

/** Offers a seller, once, to be called about trades. */
export function PhoneCallAlert({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  function answer(isWanted: boolean) {
    onClose();
    void changePhoneCallSetting(isWanted);
  }

  return (
    <CommonAlert
      visible={visible}
      title="是否开启交易电话通知"
      subTitle="（该服务免费）"
      message="开启电话通知，交易过程中将会有网络虚拟号码致电联系您来平台进行交易，如不需要可选择不接受，后续想修改设置可在我的Velmora-账户设置-语音通知内设置。"
      textAlign="left"
      cancel="不接受电话通知"
      sure="交易时电话通知我"
      cancelClick={() => answer(false)}
      sureClick={() => answer(true)}
    />
  );
}
