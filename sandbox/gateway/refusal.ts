import { ResultCode } from '#/core/api/envelope';

/** The code of refusals that have none of their own. */
const GENERAL_FAILURE = 1;

export class Refusal {
  constructor(
    readonly message: string,
    readonly code: number,
    readonly data: unknown,
  ) {}
}

/** Makes a service's refusal. Some codes come with a payload, which goes out as `ResultData`. */
export const refuse = (message: string, code: number = GENERAL_FAILURE, data: unknown = null) =>
  new Refusal(message, code, data);

/** A success with a message for the user. */
export const remark = (message: string, data: unknown) => refuse(message, ResultCode.Success, data);
