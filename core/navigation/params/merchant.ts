export interface MerchantParams {
  MerchantApplication: undefined;
  ApplyMechant: { merchantType: string | number };
  MerchantExit: undefined;
  MerchantManagerCenter: { merchantType: string | number };
  MerchantFlowPacket: undefined;
  MerchantCategoryList: undefined;
  AdditionalBusinessCategory: { merchantType: string | number };
  MerchantSetGreeting: undefined;
}
