import { useState } from 'react';
import { createRefusal, hasNoAnswer, mayBeDone, type Outcome, type Refusal } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';

const FORMER_COUNTS = '上次提交已经生效，本次修改没有提交';

/**
 * For a request whose answer can get lost, so that nobody knows whether it took effect. `content` is what the user has
 * entered for it.
 *
 * With `findDone`, the next attempt first asks the service about the lost request; `sent` is its content. Let
 * `findDone` return the lost answer if the request took effect. Let it return nothing if the request did not, or was
 * about something else. If the content has changed since, the user is told that the earlier version counts. The call
 * then returns a refusal, so that the form stays open.
 *
 * Without `findDone`, read `mayBeDone`, which is true from a lost answer until `forget`. The data that the form began
 * with may then be outdated. A refusal probably means that the lost request has used up the code or token.
 */
export function useSafeRequest<Content, Rest extends unknown[], Answer extends Outcome<unknown> | undefined>(
  attempt: (content: Content, ...rest: Rest) => Promise<Answer>,
  findDone?: (content: Content, sent: Content) => Promise<Answer | undefined>,
) {
  const [doubtful, setDoubtful] = useState<{ sent: Content }>();

  async function request(content: Content, ...rest: Rest): Promise<Answer | Refusal> {
    const found = doubtful && (await findDone?.(content, doubtful.sent));
    if (found?.ok && JSON.stringify(content) !== JSON.stringify(doubtful?.sent)) {
      ToastUtil.showText(FORMER_COUNTS);
      return createRefusal(FORMER_COUNTS);
    }
    // If the service refuses to tell, send the request anyway, or it could never be sent.
    const isKnown = found && (found.ok || hasNoAnswer(found));
    const answer = isKnown ? found : await attempt(content, ...rest);
    if (!isKnown && answer && mayBeDone(answer)) setDoubtful({ sent: content });
    // Done, so forget it: the next request may repeat the same content on purpose.
    else if (findDone && answer?.ok) setDoubtful(undefined);
    return answer;
  }
  return Object.assign(request, { mayBeDone: doubtful !== undefined, forget: () => setDoubtful(undefined) });
}
