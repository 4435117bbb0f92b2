import type { CategoryChoice, DepositRecord, MerchantApplication } from '#/core/api/merchant/certificate';
import { AppScheme } from '#/core/constants/build';
import { isRightPhone } from '#/core/validation/contact';
import { CommonUtils } from '#/core/validation/emptiness';
import { isInteger, verifyName } from '#/core/validation/texts';

/** The user's contact data, as the services have stored it. */
export interface Known {
  contact?: string;
  phone?: string;
  qq?: string;
}

/** What the user has typed. A missing contact field shows its `Known` value. */
export interface Draft extends Known {
  shopName?: string;
  introduction?: string;
  agreed?: boolean;
}

export function valuesOf(draft: Draft, known: Known) {
  const { shopName = '', introduction = '', agreed = false } = draft;
  const { contact = known.contact ?? '', phone = known.phone ?? '', qq = known.qq ?? '' } = draft;
  return { shopName, contact, phone, qq, introduction, agreed };
}

type Values = ReturnType<typeof valuesOf>;

/** The prompt for the first thing that the form still lacks, from top to bottom. */
export function missingIn({ agreed, ...texts }: Values) {
  const asked = {
    请输入商家名称: texts.shopName,
    请输入联系人姓名: texts.contact,
    请输入联系电话: texts.phone,
    请输入联系QQ: texts.qq,
    请输入商家简介或申请理由: texts.introduction,
  };
  const [empty] = Object.entries(asked).find(([, text]) => CommonUtils.isEmpty(text)) ?? [];
  return empty ?? (agreed ? undefined : '请阅读并同意《商家服务协议》');
}

const isNameRight = (name: string) => !name.includes('*') && verifyName(name);
const isQQRight = (qq: string) => isInteger(qq, 4, 16);

/** The first error in the form. Unchanged values from the services are not checked, as they may be masked. */
export function complaintAbout({ shopName, contact, phone, qq, introduction }: Values, known: Known) {
  if (shopName.length < 2) return '商家名称长度2-20字';
  if (contact !== known.contact && !isNameRight(contact)) return '联系人姓名格式不正确';
  if (phone !== known.phone && !isRightPhone(phone)) return '联系电话格式不正确';
  if (qq !== known.qq && !isQQRight(qq)) return '联系QQ格式不正确';
  if (introduction.length < 10) return '商家简介长度10-250字';
  return undefined;
}

export interface Subject {
  merchantType: string | number;
  deposit: DepositRecord | null | undefined;
  logo: string | undefined;
  ranges: CategoryChoice[];
}

export const toApplication = (
  { shopName, contact, phone, qq, introduction }: Values,
  { merchantType, deposit, logo = '', ranges }: Subject,
): MerchantApplication => ({
  contacts: contact,
  phoneNo: phone,
  QQ: qq,
  deposit: deposit?.Deposit,
  merchantType,
  merchantName: shopName,
  description: introduction,
  logoImgUrl: logo,
  ranges,
  IsWap: false,
  ReturnUrl: `${AppScheme}://ApplyMechant?merchantType=${merchantType}`,
});
