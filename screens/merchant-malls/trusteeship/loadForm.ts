import { generalFormApi } from '#/core/api/form/generalForm';
import { trusteeshipApi } from '#/core/api/goods/trusteeship';
import { toRecords } from '#/core/forms/records';
import type { RootStackParams } from '#/core/navigation/routes';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { dataOrNull, hasNoAnswer } from '#/core/request/outcome';

/**
 * The form for what customer service must know to deliver an offer. Fails if saved values did not load: a save would
 * lose them.
 */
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
  if (!info.ok && (isStored || hasNoAnswer(info))) return info;
  // If a field has two values, the later one counts. Reversed, since `toRecords` takes the first.
  const saved = (dataOrNull(info)?.FormData ?? [])
    .map(({ FldId, Value }) => ({ FldId, FldValue: Value }))
    .reverse();
  return { ok: true as const, data: toRecords(fields.data ?? [], 'compact', saved) };
}
