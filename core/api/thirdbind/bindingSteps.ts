import { get, service } from '#/core/api/service';
import type { SendWay } from '#/core/api/thirdbind/boundCode';

/** What codes are sent for when a phone or an e-mail is bound: to the old address and to the new one alike. */
export const BINDING_PURPOSES = {
  Phone: { Set: '第三方绑定_交易平台_全部_绑定手机', Change: '第三方绑定_交易平台_全部_换绑手机' },
  Email: { Set: '第三方绑定_交易平台_全部_绑定邮箱', Change: '第三方绑定_交易平台_全部_换绑邮箱' },
};

/** Why a new phone or e-mail was not bound. */
export enum BindingRefusal {
  /** Also where a password is set: the proof of who the user is no longer counts. */
  StaleProof = 6005,
  AlreadyBound = 6007,
  SomebodyElses = 6008,
}

/** What proves that it is the user who has passed a face check. */
export interface FaceProof {
  SecurityToken?: string;
  FaceCertToken?: string;
}

/** A code that went to the bound e-mail, with the holder's identity. */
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

/** The steps in which a phone or an e-mail is bound: `prove` gives the token that `bind` spends. */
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
