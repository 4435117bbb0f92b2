import dayjs from 'dayjs';
import { useState } from 'react';
import { type BusinessTypeOption, serviceDialogApi } from '#/core/api/consult/serviceDialog';
import type { ServiceSession } from '#/core/api/consult/userMessage';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { serviceAppId } from '#/core/queries/consultation';
import { call } from '#/core/request/call';
import { chatKeyOf, forgetAgent } from '#/screens/service/client/agents';
import type { ChatStore } from './useChatState';

/** How the user gets from the robot to a person, and leaves them. What comes of it is told by the hub. */
export function useHumanAgent(
  goodsNum: string,
  { current, append }: ChatStore,
  session: () => ServiceSession | undefined,
) {
  const [refusal, setRefusal] = useState<string>();

  const transfer = useSubmitLock(async (business?: BusinessTypeOption['Id']) => {
    const { CustomerId: userId, DialogId: dialogId } = session() ?? {};
    if (!userId) return;
    const answer = await call(serviceDialogApi.transfer, { userId, dialogId, business }, { quiet: true });
    if (!answer.ok && answer.kind === 'refusal') setRefusal(answer.message);
  });

  const chooseProblemType = useSubmitLock(async () => {
    const asking = session();
    const types = await call(serviceDialogApi.businessTypes, { appid: serviceAppId(goodsNum) });
    if (!types.ok || !asking || asking !== session()) return;
    if (!types.data?.length) return transfer();
    const { NickName: SenderName, ServiceType: SenderType } = current().agent;
    append({
      type: 'chooseTurnArtifical',
      CreateTime: dayjs().format('HH:mm:ss'),
      Content: '',
      chooseOptions: types.data,
      SenderName,
      SenderType,
    });
  });

  return {
    transfer: useStableCallback((business: BusinessTypeOption['Id']) => void transfer(business)),
    /** Offers the problem types, for each of which there are people. Where there are none, it asks for anybody. */
    chooseProblemType: useStableCallback(() => void chooseProblemType()),
    /** Why no person was to be had. */
    refusal,
    closeRefusal: () => setRefusal(undefined),
    async endSessionByUser() {
      const { CustomerId: userId, DialogId: dialogId } = session() ?? {};
      if (!userId) return;
      const ended = await call(serviceDialogApi.endByUser, { userId, dialogId }, { quiet: true });
      if (ended.ok) void forgetAgent(chatKeyOf(goodsNum));
    },
  };
}
