import { useState } from 'react';
import { isRefused, mayBeDone, type Outcome } from '#/core/request/outcome';

export const CODE_SPENT = '验证码可能已使用，请重新获取';

/**
 * For codes that work only once. Returns a test; call it with every answer. The test tells whether a refused code was
 * probably used up by an earlier request that got no answer.
 */
export function useSpentCodes() {
  const [doubtful] = useState(() => new Set<string>());
  return function isSpent(code: string, answer: Outcome<unknown>) {
    if (mayBeDone(answer)) doubtful.add(code);
    return isRefused(answer) && doubtful.has(code);
  };
}
