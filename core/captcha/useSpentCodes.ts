import { useState } from 'react';
import { isRefused, mayBeDone, type Outcome } from '#/core/request/outcome';

export const CODE_SPENT = '验证码可能已使用，请重新获取';

/**
 * For codes that serve once. Gives the test of whether a refused one has probably been used up by an earlier request, which
 * got no answer. It must be told of each answer.
 */
export function useSpentCodes() {
  const [doubtful] = useState(() => new Set<string>());
  return function isSpent(code: string, answer: Outcome<unknown>) {
    if (mayBeDone(answer)) doubtful.add(code);
    return isRefused(answer) && doubtful.has(code);
  };
}
