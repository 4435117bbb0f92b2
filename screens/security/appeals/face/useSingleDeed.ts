import { useState } from 'react';
import type { Endpoint } from '#/core/api/service';
import { markFront } from '#/core/navigation/navigate';
import { call } from '#/core/request/call';
import { toastFailure } from '#/core/request/failures';
import { isUnheard, type Outcome } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';

/**
 * Sends what spends its own proof. A refusal that follows on a request that nobody answered probably means that it is
 * done, and shows `doneText` in place of its message; the next one speaks for itself again. Whoever leaves before the
 * answer is lost reads `doneText` at once.
 */
export function useSingleDeed<Params, Data>(endpoint: Endpoint<Params, Data>, doneText: string) {
  const [mayBeDone, setMayBeDone] = useState(false);

  return async (params: Params): Promise<Outcome<Data>> => {
    const isStillThere = markFront();
    const answer = await call<Params, Data>(endpoint, params, { quiet: true });
    setMayBeDone(isUnheard(answer));
    if (answer.ok) return answer;
    if (isUnheard(answer) ? !isStillThere() : mayBeDone) ToastUtil.showText(doneText);
    else toastFailure(answer);
    return answer;
  };
}
