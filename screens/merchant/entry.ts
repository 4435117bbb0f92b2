import type { AreaScreens } from '#/core/navigation/routes';
import { ApplyMechant } from './application/ApplyMechant';
import { AdditionalBusinessCategory } from './categories/AdditionalBusinessCategory';
import { MerchantCategoryList } from './categories/MerchantCategoryList';
import { MerchantManagerCenter } from './centre/MerchantManagerCenter';
import { MerchantExit } from './exit/MerchantExit';
import { MerchantSetGreeting } from './greeting/MerchantSetGreeting';
import { MerchantApplication } from './kinds/MerchantApplication';
import { MerchantFlowPacket } from './packets/MerchantFlowPacket';

export const screens: AreaScreens<'merchant'> = {
  MerchantApplication,
  ApplyMechant,
  MerchantManagerCenter,
  MerchantSetGreeting,
  MerchantFlowPacket,
  MerchantCategoryList,
  AdditionalBusinessCategory,
  MerchantExit,
};
