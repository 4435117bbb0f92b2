/** The kind of merchant. The address that a payment returns to carries it as text. */
type Kind = string | number;

export interface MerchantParams {
  MerchantApplication: undefined;
  ApplyMechant: {
    merchantType: Kind;
    /** The name of that kind of merchant. */
    name?: string;
    /** The screen that the user came from, and returns to. */
    from?: 'PublishGameRoute';
  };
  MerchantExit: { merchantTypes: Kind };
  MerchantManagerCenter: { merchantType: Kind };
  MerchantFlowPacket: undefined;
  MerchantCategoryList: { merchantTypes: Kind };
  AdditionalBusinessCategory: { merchantType: Kind };
  /** `content` is the present greeting. */
  MerchantSetGreeting: { content?: string; title?: string };
}
