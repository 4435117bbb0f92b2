import dayjs from 'dayjs';
import { useState } from 'react';
import { type BusinessTypeOption, serviceDialogApi } from '#/core/api/consult/serviceDialog';
import { useLatest } from '#/core/hooks/useLatest';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { serviceAppId } from '#/core/queries/consultation';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { chatKeyOf, forgetAgent } from '#/screens/service/client/agents';
import type { LocalItem } from '#/screens/service/client/items';
import type { RobotChatHelper } from '#/screens/service/client/RobotChatHelper';
import { offering } from '#/screens/service/client/state';
import type { ChatStore } from './useChatState';

export const DIALOG_ENDED = '对话已结束，您可以开始新的会话';

/** How the user gets from the robot to a person, and leaves them. What comes of it is told by the hub. */
export function useHumanAgent(
  goodsNum: string,
  { current, change, scrollToEnd }: ChatStore,
  reach: () => Promise<RobotChatHelper | undefined>,
) {
  const [refusal, setRefusal] = useState<string>();
  const latest = useLatest();

  const transfer = useSubmitLock(async (_, business?: BusinessTypeOption['Id']) => {
    // An agent would wait for a user who cannot answer.
    if (current().isEnded) return ToastUtil.showText(DIALOG_ENDED);
    const { CustomerId: userId, DialogId: dialogId } = (await reach())?.session ?? {};
    if (!userId) return;
    const answer = await call(serviceDialogApi.transfer, { userId, dialogId, business }, { quiet: true });
    if (!answer.ok && answer.kind === 'refusal') setRefusal(answer.message);
  });

  const chooseProblemType = useStableCallback(async () => {
    if (current().isEnded) return ToastUtil.showText(DIALOG_ENDED);
    // A session that replaces another one asks for itself.
    const isCurrent = latest.begin();
    if (!(await reach())) return;
    const types = await call(serviceDialogApi.businessTypes, { appid: serviceAppId(goodsNum) });
    const hub = await reach();
    if (!types.ok || current().isEnded || !hub?.session || !isCurrent()) return;
    if (!types.data?.length) return transfer();
    const { NickName: SenderName, ServiceType: SenderType } = current().agent;
    const offer: LocalItem = {
      type: 'chooseTurnArtifical',
      CreateTime: dayjs().format('HH:mm:ss'),
      Content: '',
      chooseOptions: types.data,
      SenderName,
      SenderType,
    };
    change((state) => offering(state, offer));
    scrollToEnd();
  });

  return {
    transfer: useStableCallback((business: BusinessTypeOption['Id']) => transfer(business)),
    /** Offers the problem types, for each of which there are people. Where there are none, it asks for anybody. */
    chooseProblemType: useStableCallback(() => void chooseProblemType()),
    /** Why no person was to be had. */
    refusal,
    closeRefusal: () => setRefusal(undefined),
    async endSessionByUser() {
      const { CustomerId: userId, DialogId: dialogId } = (await reach())?.session ?? {};
      if (!userId) return;
      const ended = await call(serviceDialogApi.endByUser, { userId, dialogId });
      if (ended.ok) void forgetAgent(chatKeyOf(goodsNum));
    },
  };
}
