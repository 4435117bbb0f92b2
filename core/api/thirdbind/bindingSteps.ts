import { get, service } from '#/core/api/service';
import type { SendWay } from '#/core/api/thirdbind/boundCode';

/**
 * The purposes of the codes that bind a phone or an e-mail. Codes to the old and to the new one have the same purpose.
 */
export const BINDING_PURPOSES = {
  Phone: { Set: '第三方绑定_交易平台_全部_绑定手机', Change: '第三方绑定_交易平台_全部_换绑手机' },
  Email: { Set: '第三方绑定_交易平台_全部_绑定邮箱', Change: '第三方绑定_交易平台_全部_换绑邮箱' },
};

/** Why a new phone or e-mail was not bound. */
export enum BindingRefusal {
  /** The proof of who the user is has expired. Also returned where a password is set. */
  StaleProof = 6005,
  AlreadyBound = 6007,
  SomebodyElses = 6008,
}

/** The tokens that prove that the user has passed a face check. */
export interface FaceProof {
  SecurityToken?: string;
  FaceCertToken?: string;
}

/** A code that went to the bound e-mail, with the account holder's name and identity number. */
interface HolderProof {
  Code: string;
  RealName?: string;
  IdCardNo?: string;
}

interface CodeProof {
  Code: string;
  Way: SendWay;
}

interface NewPhone extends FaceProof {
  Token?: string;
  Code: string;
  PhoneNo: string;
  /** 2 after a face check, and otherwise 1. */
  VerifyType: 1 | 2;
  ClientType: string;
  ClientId: string;
}

interface NewEmail {
  Email: string;
  Code: string;
  Token?: string;
}

type Passed = { Token?: string } | null;
type Bound = { BindingId?: string | null } | null;

/** The steps in which a phone or an e-mail is bound: `proveFor…` returns the token that `bind…` uses up. */
export const bindingStepsApi = service('thirdbind', {
  proveForFirstPhone: get<HolderProof, Passed>('/Api/Binding/BindingPhoneVerify'),
  proveForNewPhone: get<HolderProof, Passed>('/Api/Binding/ChangeBindingPhoneVerify'),
  proveForFirstEmail: get<CodeProof, Passed>('/Api/Binding/BindingEmailVerify'),
  proveForNewEmail: get<CodeProof, Passed>('/Api/Binding/ChangeBindingEmailVerify'),
  bindFirstPhone: get<NewPhone, Bound>('/Api/Binding/BindingPhone'),
  bindNewPhone: get<NewPhone, Bound>('/Api/Binding/ChangeBindingPhone'),
  bindFirstEmail: get<NewEmail, Bound>('/Api/Binding/BindingEmail'),
  bindNewEmail: get<NewEmail, Bound>('/Api/Binding/ChangeBindingEmail'),
});
