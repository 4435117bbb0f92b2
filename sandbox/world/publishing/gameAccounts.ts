import { FieldType, type SpecialAttribute } from '#/core/api/form/codes';
import { GoodsDealType } from '#/core/api/goods/codes';
import type { GoodsPublishRequest } from '#/core/api/goods/publishing';
import type { SavedFormValue } from '#/core/api/goods/quickPublish';
import { fieldOf } from '#/sandbox/world/forms/forms';
import type { Goods } from '#/sandbox/world/goods/record';
import { GOODS } from '#/sandbox/world/goods/seeds';

// What sellers have filled in about the game accounts that hold their goods.

/** The game account in `GOODS.account`, and in all seeded goods that are no accounts themselves. */
export const KNOWN_ACCOUNT = 'xinghe0612';

/** The game's operator has locked it, so nobody may sell it. */
export const LOCKED_ACCOUNT = 'fengting0404';

export const accountInSeed = ({ dealType, number }: Goods) =>
  dealType !== GoodsDealType.Account || number === GOODS.account ? KNOWN_ACCOUNT : `xh${number.slice(-5)}`;

export const statedIn = ({ GeneraltFormInfo }: GoodsPublishRequest, part: SpecialAttribute) =>
  GeneraltFormInfo.FormInfo.find(({ FldId }) => fieldOf(FldId)?.SpecialAttribute === part)?.FldValue ?? '';

/** Replaces each password that is sent to the seller's form. */
const MASK = '********';

export const masked = (value: SavedFormValue): SavedFormValue =>
  value.FldType === FieldType.Secret && value.Value ? { ...value, Value: MASK } : value;

/** Restores what an edit sends back masked, and the screenshot permission if it names none. */
export function withKnownSecrets(sent: GoodsPublishRequest, stored: GoodsPublishRequest) {
  const known = stored.GeneraltFormInfo.FormInfo;
  const FormInfo = sent.GeneraltFormInfo.FormInfo.map((value) =>
    value.FldValue === MASK ? (known.find(({ FldId }) => FldId === value.FldId) ?? value) : value,
  );
  return {
    ...sent,
    ThirdAuthorizeId: sent.ThirdAuthorizeId ?? stored.ThirdAuthorizeId,
    GeneraltFormInfo: { ...sent.GeneraltFormInfo, FormInfo },
  };
}
