import dayjs from 'dayjs';
import { channelApi } from '#/core/api/report/channel';
import { pushDevicesApi, VisitSource } from '#/core/api/velpush/devices';
import { UserFirstOpenAppTimeKey } from '#/core/constants/storageKeys';
import { DATE_TIME } from '#/core/dates/format';
import { device } from '#/core/platform/device';
import { storage } from '#/core/platform/storage';
import { channelReport } from '#/core/reports/channelReport';
import { call } from '#/core/request/call';

/** Reports a visit. Only a success is remembered, so a failed report is sent again. */
export async function saveVelPushData() {
  const sourceType = device.os === 'android' ? VisitSource.Android : VisitSource.Other;
  const visit = { sourceType, clientId: await device.uniqueId() };
  const sent = await call(pushDevicesApi.saveVisit, visit, { isSilent: true });
  if (sent.ok) await storage.set(UserFirstOpenAppTimeKey, dayjs().format(DATE_TIME));
}

/** Reports a visit unless one was reported earlier today. */
export async function checkIsToday() {
  const lastVisit = await storage.get(UserFirstOpenAppTimeKey);
  if (!lastVisit || !dayjs().isSame(lastVisit, 'day')) await saveVelPushData();
}

export async function insertActivation() {
  await call(channelApi.insertActivation, await channelReport(), { isSilent: true });
}
