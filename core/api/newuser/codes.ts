export enum RealNameState {
  None = 0,
  Verified = 1,
  Waiting = 2,
  Failed = 3,
}

/** The kind of card that proves a real name. */
export enum CardType {
  IdCard = 1,
  HKMacaoResidence = 2,
  TaiwanResidence = 3,
  HKMacaoPermit = 10,
  TaiwanPermit = 11,
}
