import type { AccountLogin } from '#/core/api/goods/thirdScreenshot';

type Stage =
  | 'working'
  /** The code is being sent to the service. */
  | 'sendingCode'
  /** The user reads that the code was wrong, before being asked again. */
  | 'wrongCode'
  | 'code'
  | 'codeLate'
  /** The outside login page has confirmed the login. The parent hides the modal. */
  | 'confirmed';

/** One login to the game account. */
export interface Attempt {
  /** Missing until the service has registered the login. */
  id?: string;
  /** The login to pass to the outside login page, if that page does the login. */
  login?: AccountLogin;
  stage: Stage;
  /** Seconds of work until the user is told that it takes too long. */
  timeLeft: number;
  /** In per cent, and only an estimate: no service reports any. */
  progress: number;
  /** The code from the text message, as typed. Kept after sending: if a code is needed again, this one was wrong. */
  code: string;
  /** The user is asked whether to give up. */
  isStopping: boolean;
  /** Whether to keep asking the goods service for the status. False once it has refused. */
  isFollowed: boolean;
}

/** The result of an event. */
export interface Step {
  /** Missing when the attempt has ended. */
  attempt?: Attempt;
  /** Shown to the user. */
  message?: string;
  /** Reported to the modal's parent. */
  verdict?: 'authorized' | 'failed';
}

const WORK_SECONDS = 150;
const HIGHEST_ESTIMATE = 98;
const SHORTEST_CODE = 4;

export const newAttempt: Attempt = {
  stage: 'working',
  timeLeft: WORK_SECONDS,
  progress: 0,
  code: '',
  isStopping: false,
  isFollowed: false,
};

/** Ends the attempt as timed out, unless the login is confirmed or the dialog about a late code is open. */
export const timedOut = (attempt: Attempt): Step =>
  attempt.stage === 'confirmed' || attempt.stage === 'codeLate' ? { attempt } : { message: '授权超时' };

/** The attempt after one more second. */
export function worked(attempt: Attempt, growth: number): Step {
  const timeLeft = attempt.stage === 'working' ? attempt.timeLeft - 1 : attempt.timeLeft;
  if (timeLeft <= 0) return timedOut(attempt);
  const progress = Math.min(attempt.progress + growth, HIGHEST_ESTIMATE);
  return { attempt: { ...attempt, timeLeft, progress } };
}

/**
 * Asks the user for a code. After a wrong code, `stageIfWrong` comes next: 'wrongCode' gives the user time to read the
 * message.
 */
export function codeNeeded(attempt: Attempt, stageIfWrong: 'wrongCode' | 'code'): Step {
  const isWrong = attempt.code !== '';
  return {
    attempt: { ...attempt, code: '', isStopping: false, stage: isWrong ? stageIfWrong : 'code' },
    message: isWrong ? '验证码有误，请重新填写' : undefined,
  };
}

export const isComplete = ({ code }: Attempt) => code.length >= SHORTEST_CODE;

/** After a code was sent: checking it takes as long as a login. */
export const resumed = (attempt: Attempt): Attempt => ({
  ...attempt,
  stage: 'working',
  timeLeft: WORK_SECONDS,
  isFollowed: true,
});
