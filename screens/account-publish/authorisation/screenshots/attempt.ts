import type { AccountLogin } from '#/core/api/goods/thirdScreenshot';

type Stage =
  | 'working'
  /** The service is being told the code. */
  | 'sendingCode'
  /** The user reads that the code was wrong, before being asked again. */
  | 'wrongCode'
  | 'code'
  | 'codeLate'
  /** The outside page has confirmed the login. The owner hides the modal. */
  | 'confirmed';

/** One login to the game account. */
export interface Attempt {
  /** Missing until the service has registered the login. */
  id?: string;
  /** For the outside page, if that is to check it. */
  login?: AccountLogin;
  stage: Stage;
  /** Seconds of work until the user is told that it takes too long. */
  timeLeft: number;
  /** In per cent, and only an estimate: no service reports any. */
  progress: number;
  /** The typed code of the text message. It stays once sent: whoever then asks again has not accepted it. */
  code: string;
  /** The user is asked whether to give up. */
  isStopping: boolean;
  /** The service tells how far it has come, and has not refused to. */
  isFollowed: boolean;
}

/** What an event makes of an attempt. */
export interface Step {
  /** Missing when the attempt has ended. */
  attempt?: Attempt;
  /** For the user. */
  message?: string;
  /** For the modal's owner. */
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

/** Nothing more will be heard of it. */
export const unheard = (attempt: Attempt): Step =>
  attempt.stage === 'confirmed' || attempt.stage === 'codeLate' ? { attempt } : { message: '授权超时' };

/** A second has passed. */
export function worked(attempt: Attempt, growth: number): Step {
  const timeLeft = attempt.stage === 'working' ? attempt.timeLeft - 1 : attempt.timeLeft;
  if (timeLeft <= 0) return unheard(attempt);
  const progress = Math.min(attempt.progress + growth, HIGHEST_ESTIMATE);
  return { attempt: { ...attempt, timeLeft, progress } };
}

/** The login needs a code. Where the service does the work, the user first gets the time to read that one was wrong. */
export function codeNeeded(attempt: Attempt, stageIfWrong: 'wrongCode' | 'code'): Step {
  const isWrong = attempt.code !== '';
  return {
    attempt: { ...attempt, code: '', isStopping: false, stage: isWrong ? stageIfWrong : 'code' },
    message: isWrong ? '验证码有误，请重新填写' : undefined,
  };
}

export const isComplete = ({ code }: Attempt) => code.length >= SHORTEST_CODE;

/** The service looks at the code, which takes as long as a login. */
export const resumed = (attempt: Attempt): Attempt => ({
  ...attempt,
  stage: 'working',
  timeLeft: WORK_SECONDS,
  isFollowed: true,
});
