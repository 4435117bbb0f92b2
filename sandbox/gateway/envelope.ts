import { type ResponseEnvelope, ResultCode, type StatusData } from '#/core/api/envelope';
import { Refusal } from '#/sandbox/gateway/refusal';

export const statusOf = (answer: unknown): StatusData =>
  answer instanceof Refusal
    ? { ResultCode: answer.code, ResultMsg: answer.message, ResultData: answer.data }
    : { ResultCode: ResultCode.Success, ResultMsg: '成功', ResultData: answer ?? null };

export const envelopeOf = (status: StatusData): ResponseEnvelope => ({ StatusCode: 0, StatusData: status });
