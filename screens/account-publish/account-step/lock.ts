import { FieldType } from '#/core/api/form/codes';
import { WECHAT_PLATFORM } from '#/core/api/goods/publishing';
import type { FormRecord } from '#/core/forms/records';
import type { WizardInfo } from '#/core/navigation/params/accountPublish';

/** Tells which rows stay. The platform has logged in to the account to take its screenshots, so that must be the same. */
export function lockOf({ isEdit, editShop, publishShop }: WizardInfo) {
  const isLocked = isEdit && editShop?.TradeSeleteItems?.IsThirdScreenshot;
  const isScanned = publishShop.ThirdGamePlatform === WECHAT_PLATFORM;
  return ({ FldType }: FormRecord) => Boolean(isLocked && (isScanned || FldType !== FieldType.LongText));
}
