/** The `FldType` of a server-defined field. Any other code is plain text. */
export enum FieldType {
  /** A row that a screen adds itself; no service sends it. */
  ReadOnly = -1,
  Text = 1,
  Secret = 2,
  Picture = 3,
  Choice = 4,
  ListChoice = 5,
  Email = 6,
  Mobile = 7,
  PersonName = 9,
  BankCard = 10,
  IdentityNumber = 11,
  Phone = 12,
  PhoneOrMobile = 13,
  WholeNumber = 14,
  Decimal = 15,
  SwitchedPicture = 18,
  Route = 19,
  Digits = 20,
  QQNumber = 21,
  LongText = 22,
  InterworkingServers = 23,
  WebAddress = 24,
  VisibleAscii = 25,
}

/** What a form is for. */
export enum FormObjectType {
  /** The seller's data of a game account. */
  Account = 1,
  /** The same data, if the seller delivers the goods. */
  SellerAccount = 2,
  Buyer = 5,
  Transfer = 7,
  /** The seller's data for transferring a game account to its buyer. */
  SellerTransfer = 8,
  /** Collection on the buyer's behalf. */
  Collection = 11,
  Contact = 12,
  Prize = 19,
  /** What the shipper fills in when selling to a receiving merchant. */
  Shipment = 25,
  /** What the receiving merchant fills in. */
  Receipt = 29,
  /** The seller's data for a value-added service. */
  SellerService = 31,
  ValueAddedService = 32,
  Mall = 33,
  /** The buyer's form when the seller delivers. */
  SellerDelivery = 52,
}

/** What a field means to the rules that involve several fields. */
export enum SpecialAttribute {
  None = 0,
  GameAccount = 1,
  Role = 2,
  PasswordRepeat = 3,
  RoleRepeat = 6,
  Password = 8,
  /** A choice among only a few servers, one of which is the goods' own. */
  ConfirmedRoute = 9,
}
