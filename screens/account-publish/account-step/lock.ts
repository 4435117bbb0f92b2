import { FieldType } from '#/core/api/form/codes';
import { WECHAT_PLATFORM } from '#/core/api/goods/publishing';
import type { FormRecord } from '#/core/forms/records';
import type { WizardInfo } from '#/core/navigation/params/accountPublish';

/**
 * Tells which rows are read-only. An account must not change once it has official screenshots. Its long texts stay
 * editable, since they hold no login, unless the seller authorised by a WeChat scan.
 */
export function lockOf({ isEdit, editShop, publishShop }: WizardInfo) {
  const isLocked = isEdit && editShop?.TradeSeleteItems?.IsThirdScreenshot;
  const isScanned = publishShop.ThirdGamePlatform === WECHAT_PLATFORM;
  return ({ FldType }: FormRecord) => Boolean(isLocked && (isScanned || FldType !== FieldType.LongText));
}
