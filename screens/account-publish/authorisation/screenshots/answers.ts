import { AuthorizeStatus } from '#/core/api/goods/thirdScreenshot';
import { isRecord, readRecord, textOf } from '#/core/text/json';
import type { StatusAnswer } from '#/screens/account-publish/authorisation/askStatus';
import { type Attempt, codeNeeded, type Step } from './attempt';

/** What the outside page says of a login. Any other code is a failure. */
const CONFIRMED = 3001;
const NO_CODE_CAME = 3005;

/** What the goods service, which logs in itself, tells of it. */
export function answered(attempt: Attempt, { status, message }: StatusAnswer): Step {
  // Several can be under way, and the first has been acted on.
  if (attempt.stage !== 'working') return { attempt };
  switch (status) {
    case undefined:
      return { attempt: { ...attempt, isFollowed: false }, message };
    case AuthorizeStatus.Cancelled:
      return { message: '取消授权' };
    case AuthorizeStatus.Authorized:
      return { message: '授权成功', verdict: 'authorized' };
    case AuthorizeStatus.Failed:
    case AuthorizeStatus.Refused:
      return { message };
    case AuthorizeStatus.CodeNeeded:
      return codeNeeded(attempt, 'wrongCode');
    default:
      return { attempt };
  }
}

/** What the outside page posts. */
export function heard(attempt: Attempt, text: string): Step {
  const { actionType, data } = readRecord<{ actionType: unknown; data: unknown }>(text) ?? {};
  if (attempt.stage === 'confirmed') return { attempt };

  if (actionType === 'VerifyCode' || actionType === 'verifyCode') {
    // The user is typing already, or has been told that it is too late.
    return attempt.stage === 'working' ? codeNeeded(attempt, 'code') : { attempt };
  }
  if (actionType !== 'data') return { attempt };

  const { code, message } = isRecord(data) ? data : {};
  if (Number(code) === CONFIRMED)
    return { attempt: { ...attempt, stage: 'confirmed' }, verdict: 'authorized' };
  // The user has been told so, and may want to start again.
  if (Number(code) === NO_CODE_CAME && attempt.stage === 'codeLate') return { attempt };
  return { message: textOf(message), verdict: 'failed' };
}
