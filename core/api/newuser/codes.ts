export enum RealNameState {
  None = 0,
  Verified = 1,
  Waiting = 2,
  Failed = 3,
}
