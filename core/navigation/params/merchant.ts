import type { ScreenName } from '#/core/navigation/routes';

export interface MerchantParams {
  MerchantApplication: undefined;
  ApplyMechant: {
    merchantType: string | number;
    /** The name of that kind of merchant. */
    name?: string;
    /** The screen to which the way back leads. */
    from?: ScreenName;
  };
  MerchantExit: undefined;
  MerchantManagerCenter: { merchantType: string | number };
  MerchantFlowPacket: undefined;
  MerchantCategoryList: undefined;
  AdditionalBusinessCategory: { merchantType: string | number };
  MerchantSetGreeting: undefined;
}
