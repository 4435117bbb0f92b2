import { CommonAlert } from '#/components/dialogs/CommonAlert';
import { BindingWay, bindingsApi } from '#/core/api/thirdbind/bindings';
import { UserLoginOutSuccessNoti } from '#/core/constants/events';
import { useAppEvent } from '#/core/events/useAppEvent';
import { createStore, useStore } from '#/core/hooks/createStore';
import { bindPhoneByEmail } from '#/core/navigation/bindPhoneByEmail';
import { isRouteOpen } from '#/core/navigation/navigate';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { answerFor } from './askForUser';

const isDue = createStore(false);
const close = () => isDue.set(false);

const isBindingOne = () => isRouteOpen('IdentityVerifyWithEmail') || isRouteOpen('InputNewPhoneAndVerify');

/** Prompts a user without a bound phone, unless they are binding one right now. */
export async function checkPhoneBinding(options?: CallOptions) {
  const phone = await answerFor(call(bindingsApi.isBound, { Way: BindingWay.Phone }, options));
  if (phone.ok && phone.data?.IsBinding === false && !isBindingOne()) isDue.set(true);
  return phone;
}

function bindNow() {
  close();
  void bindPhoneByEmail();
}

/** Shown above all screens, since a login can end on any of them. */
export function PhoneBindingPrompt() {
  const visible = useStore(isDue);
  useAppEvent(UserLoginOutSuccessNoti, close);

  return (
    <CommonAlert
      visible={visible}
      title="您还没有绑定手机"
      message="为了您的账户安全，以及能够正常使用Velmora提供的各种服务，请您及时绑定手机！"
      msgHorizontalMargin={18}
      top={28}
      cancel="取消"
      sure="立即绑定"
      cancelClick={close}
      sureClick={bindNow}
      onBack={close}
    />
  );
}
