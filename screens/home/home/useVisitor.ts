import { useState } from 'react';
import { type CampaignRedPacket, registrationCampaignApi } from '#/core/api/login/registrationCampaign';
import { UserLoginOutSuccessNoti, UserLoginSuccessNoti } from '#/core/constants/events';
import { RobotChatParamsKey } from '#/core/constants/storageKeys';
import { useAppEvent } from '#/core/events/useAppEvent';
import { useLoad } from '#/core/hooks/useLoad';
import { cookies } from '#/core/platform/cookies';
import { device } from '#/core/platform/device';
import { storage } from '#/core/platform/storage';
import { updataEquipment } from '#/core/reports/pushDevice';
import { call } from '#/core/request/call';
import { dataOrNull, type Outcome } from '#/core/request/outcome';
import { LoginTool } from '#/core/session/LoginTool';
import { packetsOnOffer } from './red-packets/campaign';

function registerDevice() {
  void storage.remove(RobotChatParamsKey);
  if (device.os !== 'web') void updataEquipment();
}

/**
 * Whether the user is a visitor, and the red packets for visitors. Also does what Home has to do after a login or
 * logout.
 */
export function useVisitor() {
  // Unknown at first, so that a logged-in user never sees the login bar flash by.
  const [isLogin, setLogin] = useState<boolean>();
  const [packets, setPackets] = useState<CampaignRedPacket[]>([]);

  useLoad(async function getReadInfo(options): Promise<Outcome<unknown>> {
    const token = await LoginTool.getRefreshToken();
    setLogin((known) => known ?? Boolean(token));
    if (token) return { ok: true, data: undefined };
    const campaign = await call(registrationCampaignApi.info, undefined, { ...options, quiet: true });
    setPackets(packetsOnOffer(dataOrNull(campaign), Date.now()));
    return campaign;
  });

  useAppEvent(UserLoginSuccessNoti, () => {
    setLogin(true);
    void LoginTool.asyncGetChildToken('consult');
    void LoginTool.asyncGetChildToken('velpush', registerDevice);
  });

  useAppEvent(UserLoginOutSuccessNoti, () => {
    setLogin(false);
    void storage.remove(RobotChatParamsKey);
    void cookies.clearAll();
  });

  const isVisitor = isLogin === false;
  return { isVisitor, redPackets: isVisitor ? packets : [] };
}
