import type { AreaScreens } from '#/core/navigation/routes';
import { ApplyMechant } from './application/ApplyMechant';
import { MerchantExit } from './exit/MerchantExit';
import { MerchantApplication } from './kinds/MerchantApplication';
import { MerchantFlowPacket } from './packets/MerchantFlowPacket';

export const screens: AreaScreens<'merchant'> = {
  MerchantApplication,
  ApplyMechant,
  MerchantExit,
  MerchantFlowPacket,
};
