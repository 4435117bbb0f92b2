export interface MerchantParams {
  MerchantApplication: undefined;
  ApplyMechant: {
    merchantType: string | number;
    /** The name of that kind of merchant. */
    name?: string;
    /** The way back then leads to the seller's choices. */
    from?: 'PublishGameRoute';
  };
  MerchantExit: { merchantTypes: string | number };
  MerchantManagerCenter: { merchantType: string | number };
  MerchantFlowPacket: undefined;
  MerchantCategoryList: undefined;
  AdditionalBusinessCategory: { merchantType: string | number };
  MerchantSetGreeting: undefined;
}
