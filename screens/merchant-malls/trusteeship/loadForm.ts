import { generalFormApi } from '#/core/api/form/generalForm';
import { trusteeshipApi } from '#/core/api/goods/trusteeship';
import { toRecords } from '#/core/forms/records';
import type { RootStackParams } from '#/core/navigation/routes';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { dataOrNull, isUnheard } from '#/core/request/outcome';

/** What customer service must know to deliver an offer. An empty form would be saved over the values that failed to load. */
export async function loadForm(offer: RootStackParams['HostingSetup']['item'], options: CallOptions) {
  const {
    GameId,
    GoodsType,
    MerchantType: ObjectType = 0,
    ShopNumber,
    IsSetTrusteeshipData: isStored,
  } = offer;
  const fields = await call(generalFormApi.get, { ObjectId: GameId, TypeId: GoodsType, ObjectType }, options);
  if (!fields.ok) return fields;
  const info = await call(trusteeshipApi.info, { ShopNumber }, options);
  if (!info.ok && (isStored || isUnheard(info))) return info;
  // Of two values for one field the later counts.
  const saved = (dataOrNull(info)?.FormData ?? [])
    .map(({ FldId, Value }) => ({ FldId, FldValue: Value }))
    .reverse();
  return { ok: true as const, data: toRecords(fields.data ?? [], 'compact', saved) };
}
