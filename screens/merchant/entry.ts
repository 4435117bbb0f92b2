import type { AreaScreens } from '#/core/navigation/routes';
import { MerchantFlowPacket } from './packets/MerchantFlowPacket';

export const screens: AreaScreens<'merchant'> = { MerchantFlowPacket };
