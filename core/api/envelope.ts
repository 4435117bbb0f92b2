export interface StatusData<Data = unknown> {
  ResultCode: number;
  ResultMsg?: string;
  ResultData: Data;
}

/** The body of every service reply. It is a success when both codes, read as numbers, are 0. */
export interface ResponseEnvelope<Data = unknown> {
  StatusCode?: number | string;
  StatusData: StatusData<Data>;
}

/** The result codes that mean the same at every service. */
export enum ResultCode {
  Success = 0,
  ChildTokenExpired = 4001,
  RealNameRequired = 4002,
}
