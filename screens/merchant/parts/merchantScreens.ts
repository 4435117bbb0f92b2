// An open screen is returned to only when it shows the same kind of merchant: what is paid or left there is that kind's.
import { closeScreen, openRoutes, returnOrPush } from '#/core/navigation/navigate';
import type { RootStackParams } from '#/core/navigation/routes';

/** A kind is a number, and a text once it has been through a payment's return address. */
type Kind = string | number;

export const isSameKind = (one: Kind, other: Kind) => Number(one) === Number(other);

export const openApplication = (merchantType: Kind, name: string | undefined) =>
  returnOrPush('ApplyMechant', '', { merchantType, name }, (open) =>
    isSameKind(open.merchantType, merchantType),
  );

/** Once paid for, an application has two screens in the stack, and what happens to one is not seen on the other. */
export function closeApplications(merchantType: Kind) {
  for (const { name, key, params } of openRoutes()) {
    if (name !== 'ApplyMechant') continue;
    const open = params as RootStackParams['ApplyMechant'];
    if (isSameKind(open.merchantType, merchantType)) closeScreen(key);
  }
}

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
