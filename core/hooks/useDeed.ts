import { useState } from 'react';
import { isUnheard, mayBeDone, type Outcome, type Refusal, turnedDown } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';

const FORMER_COUNTS = '上次提交已经生效，本次修改没有提交';

/**
 * For a deed whose answer can be lost, when nobody knows whether it was done. `content` is what the user has entered for
 * it. Where a service can tell, `findDone` asks it before the next attempt, and gives the answer that was lost, or nothing
 * if the deed was not done or `sent` was about something else. Whoever has corrected the content since is told that the
 * former counts, and gets a refusal: their form stays open, so that nobody takes the correction for sent.
 *
 * Elsewhere `deed.mayBeDone` holds from then on: what a form began with may have been replaced, and a refusal probably
 * means that the proof has been used up. `deed.forget` takes the next answers at their word again.
 */
export function useDeed<Content, Rest extends unknown[], Answer extends Outcome<unknown> | undefined>(
  attempt: (content: Content, ...rest: Rest) => Promise<Answer>,
  findDone?: (content: Content, sent: Content) => Promise<Answer | undefined>,
) {
  const [doubtful, setDoubtful] = useState<{ sent: Content }>();

  async function deed(content: Content, ...rest: Rest): Promise<Answer | Refusal> {
    const found = doubtful && (await findDone?.(content, doubtful.sent));
    if (found?.ok && JSON.stringify(content) !== JSON.stringify(doubtful?.sent)) {
      ToastUtil.showText(FORMER_COUNTS);
      return turnedDown(FORMER_COUNTS);
    }
    // A service that won't say must not stop the deed for good.
    const isKnown = found && (found.ok || isUnheard(found));
    const answer = isKnown ? found : await attempt(content, ...rest);
    if (!isKnown && answer && mayBeDone(answer)) setDoubtful({ sent: content });
    // What has been done is no answer to the next attempt, which may be about the same thing again.
    else if (findDone && answer?.ok) setDoubtful(undefined);
    return answer;
  }
  return Object.assign(deed, { mayBeDone: doubtful !== undefined, forget: () => setDoubtful(undefined) });
}
