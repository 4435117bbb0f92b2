import { ResultCode } from '#/core/api/envelope';

/** The code of a refusal that means nothing more than its message. */
const GENERAL_FAILURE = 1;

export class Refusal {
  constructor(
    readonly message: string,
    readonly code: number,
    readonly data: unknown,
  ) {}
}

/** A service's no. Some codes come with a payload, which goes out as `ResultData`. */
export const refuse = (message: string, code: number = GENERAL_FAILURE, data: unknown = null) =>
  new Refusal(message, code, data);

/** A yes that comes with words for the user. */
export const remark = (message: string, data: unknown) => refuse(message, ResultCode.Success, data);
