import { type GameAttribute, GameAttributeType, goodsTypesApi } from '#/core/api/game/goodsTypes';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';

const ASKED = [GameAttributeType.ScreenshotCheck, GameAttributeType.Transfer];

/** Loads what the platform offers for accounts of a goods type, such as the screenshot check. */
export const loadGameAttributes = (goodsTypeId: string, options?: CallOptions) =>
  call(
    goodsTypesApi.attributes,
    ASKED.map((type) => ({ gameTypeId: goodsTypeId, type })),
    options,
  );

/** The answers come in the order of `ASKED`. */
export function readGameAttributes([check, transfer]: readonly GameAttribute[] = []) {
  return {
    hasScreenshotCheck: check?.AttributeType === GameAttributeType.ScreenshotCheck,
    canTransfer:
      transfer?.AttributeType === GameAttributeType.Transfer &&
      Boolean(transfer.AttributeValue?.includes('过户')),
  };
}
