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

/** Asks for a human agent, and ends the dialog with them. The hub reports the result. */
export function useHumanAgent(
  goodsNum: string,
  { current, change, scrollToEnd }: ChatStore,
  reach: () => Promise<RobotChatHelper | undefined>,
) {
  const [refusal, setRefusal] = useState<string>();
  const latest = useLatest();

  const transfer = useSubmitLock(async (_, business?: BusinessTypeOption['Id']) => {
    // Call no agent: they would wait for a user who can't answer.
    if (current().isEnded) return ToastUtil.showText(DIALOG_ENDED);
    const { CustomerId: userId, DialogId: dialogId } = (await reach())?.session ?? {};
    if (!userId) return;
    const answer = await call(serviceDialogApi.transfer, { userId, dialogId, business }, { quiet: true });
    if (!answer.ok && answer.kind === 'refusal') setRefusal(answer.message);
  });

  const chooseProblemType = useStableCallback(async () => {
    if (current().isEnded) return ToastUtil.showText(DIALOG_ENDED);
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
    /** Offers the problem types, each of which has its own agents. Without any types, it asks for any agent. */
    chooseProblemType: useStableCallback(() => void chooseProblemType()),
    /** Drops the problem types that are still loading. */
    cancelProblemTypes: latest.cancel,
    /** The service's reason for not calling an agent. */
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
