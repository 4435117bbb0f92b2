// An open screen is returned to only when it shows the same kind of merchant: what is paid or left there is that kind's.
import { pushTitled, returnTo } from '#/core/navigation/navigate';

/** A kind is a number, and a text once it has been through a payment's return address. */
type Kind = string | number;

export const isSameKind = (one: Kind, other: Kind) => Number(one) === Number(other);

export function openApplication(merchantType: Kind, name: string | undefined) {
  if (returnTo('ApplyMechant', (open) => isSameKind(open.merchantType, merchantType))) return;
  pushTitled('ApplyMechant', '', { merchantType, name });
}

export function openExit(merchantTypes: Kind) {
  if (returnTo('MerchantExit', (open) => isSameKind(open.merchantTypes, merchantTypes))) return;
  pushTitled('MerchantExit', '', { merchantTypes });
}

export function openCentre(merchantType: Kind) {
  if (returnTo('MerchantManagerCenter', (open) => isSameKind(open.merchantType, merchantType))) return;
  pushTitled('MerchantManagerCenter', '商家认证管理中心', { merchantType });
}
