import { type FormValue, generalFormApi } from '#/core/api/form/generalForm';
import { trusteeshipApi } from '#/core/api/goods/trusteeship';
import { toRecords } from '#/core/forms/records';
import type { RootStackParams } from '#/core/navigation/routes';
import { call } from '#/core/request/call';

/** What the merchant has filled in before. Of two values for one field the later counts. */
async function getTrusteeshipInfo(ShopNumber: string): Promise<Partial<FormValue>[] | undefined> {
  const info = await call(trusteeshipApi.info, { ShopNumber });
  if (!info.ok) return undefined;
  return (info.data?.FormData ?? []).map(({ FldId, Value }) => ({ FldId, FldValue: Value })).reverse();
}

/** What customer service must know to deliver an offer. Saved values that fail to load leave the form empty. */
export async function loadForm({
  GameId,
  GoodsType,
  MerchantType: ObjectType = 0,
  ShopNumber,
}: RootStackParams['HostingSetup']['item']) {
  const fields = await call(generalFormApi.get, { ObjectId: GameId, TypeId: GoodsType, ObjectType });
  if (!fields.ok) return fields;
  const saved = await getTrusteeshipInfo(ShopNumber);
  const records = toRecords(fields.data ?? [], 'compact', saved);
  return { ok: true as const, data: { records, hasSaved: saved !== undefined } };
}
