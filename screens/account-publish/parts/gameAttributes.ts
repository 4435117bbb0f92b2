import { type GameAttribute, GameAttributeType, goodsTypesApi } from '#/core/api/game/goodsTypes';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';

const ASKED = [GameAttributeType.ScreenshotCheck, GameAttributeType.Transfer];

/** What the platform does for accounts of a goods type. */
export const loadGameAttributes = (goodsTypeId: string, options?: CallOptions) =>
  call(
    goodsTypesApi.attributes,
    ASKED.map((type) => ({ gameTypeId: goodsTypeId, type })),
    options,
  );

/** The answers stand in the order of the questions. */
export function readGameAttributes([check, transfer]: readonly GameAttribute[] = []) {
  return {
    hasScreenshotCheck: check?.AttributeType === GameAttributeType.ScreenshotCheck,
    canTransfer:
      transfer?.AttributeType === GameAttributeType.Transfer &&
      Boolean(transfer.AttributeValue?.includes('过户')),
  };
}
