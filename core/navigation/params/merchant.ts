/** The kind of merchant. The address that a payment returns to carries it as text. */
type Kind = string | number;

export interface MerchantParams {
  MerchantApplication: undefined;
  ApplyMechant: {
    merchantType: Kind;
    /** The name of that kind of merchant. */
    name?: string;
    /** The way back then leads to the seller's choices. */
    from?: 'PublishGameRoute';
  };
  MerchantExit: { merchantTypes: Kind };
  MerchantManagerCenter: { merchantType: Kind };
  MerchantFlowPacket: undefined;
  MerchantCategoryList: { merchantTypes: Kind };
  AdditionalBusinessCategory: { merchantType: Kind };
  /** With the greeting as it is. */
  MerchantSetGreeting: { content?: string; title?: string };
}
