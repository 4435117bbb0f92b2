// Reuses an open screen only for the same kind of merchant, since the user pays for that kind there, or gives it up.
import { returnOrPush } from '#/core/navigation/navigate';

/** A kind is a number, or a string if it was read from a payment's return URL. */
type Kind = string | number;

export const isSameKind = (one: Kind, other: Kind) => Number(one) === Number(other);

export const openApplication = (merchantType: Kind, name: string | undefined) =>
  returnOrPush('ApplyMechant', '', { merchantType, name }, (open) =>
    isSameKind(open.merchantType, merchantType),
  );

export const openExit = (merchantTypes: Kind) =>
  returnOrPush('MerchantExit', '', { merchantTypes }, (open) =>
    isSameKind(open.merchantTypes, merchantTypes),
  );

export const openCentre = (merchantType: Kind) =>
  returnOrPush('MerchantManagerCenter', '商家认证管理中心', { merchantType }, (open) =>
    isSameKind(open.merchantType, merchantType),
  );

export const openCategories = (merchantTypes: Kind) =>
  returnOrPush('MerchantCategoryList', '获准经营类目', { merchantTypes }, (open) =>
    isSameKind(open.merchantTypes, merchantTypes),
  );

export const openAddition = (merchantType: Kind) =>
  returnOrPush('AdditionalBusinessCategory', '追加经营类目', { merchantType }, (open) =>
    isSameKind(open.merchantType, merchantType),
  );
