import { AuthorizeStatus } from '#/core/api/goods/thirdScreenshot';
import { isRecord, readRecord, textOf } from '#/core/text/json';
import type { StatusAnswer } from '#/screens/account-publish/authorisation/askStatus';
import { type Attempt, codeNeeded, type Step } from './attempt';

/** Result codes of the outside login page. All others are failures. */
const CONFIRMED = 3001;
const NO_CODE_CAME = 3005;

/** The next step after the goods service answers. Here, that service does the login. */
export function answered(attempt: Attempt, { status, message }: StatusAnswer): Step {
  // Several status requests can be under way, and an earlier answer has already been handled.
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

/** The next step after a message from the outside login page. */
export function afterPageMessage(attempt: Attempt, text: string): Step {
  const { actionType, data } = readRecord<{ actionType: unknown; data: unknown }>(text) ?? {};
  if (attempt.stage === 'confirmed') return { attempt };

  if (actionType === 'VerifyCode' || actionType === 'verifyCode') {
    // The app has already asked for the code, or the time to enter it has run out.
    return attempt.stage === 'working' ? codeNeeded(attempt, 'code') : { attempt };
  }
  if (actionType !== 'data') return { attempt };

  const { code, message } = isRecord(data) ? data : {};
  if (Number(code) === CONFIRMED)
    return { attempt: { ...attempt, stage: 'confirmed' }, verdict: 'authorized' };
  // The user has already been told that the time ran out, and may want to start again.
  if (Number(code) === NO_CODE_CAME && attempt.stage === 'codeLate') return { attempt };
  return { message: textOf(message), verdict: 'failed' };
}
