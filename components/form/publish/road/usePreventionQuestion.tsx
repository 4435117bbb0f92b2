import { useRef, useState } from 'react';
import { preventionTipsApi, type SellerPreventionQuestion } from '#/core/api/goods/preventionTips';
import { useTimeout } from '#/core/hooks/useTimeout';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { isFilled } from '#/core/validation/emptiness';
import { PublishQuestion } from './PublishQuestion';

const WRONG_ANSWER_DELAY_MS = 200;

interface Asked {
  question: SellerPreventionQuestion;
  /** Gets nothing from a seller who backs out. */
  reply(isRight?: boolean): void;
}

/** Has the seller answer a question about fraud. A right answer counts for as long as the screen lives. */
export function usePreventionQuestion() {
  const [asked, setAsked] = useState<Asked>();
  const hasPassed = useRef(false);
  const complaint = useTimeout();

  async function passQuestion() {
    if (hasPassed.current) return true;
    const answer = await call(preventionTipsApi.question);
    if (!answer.ok) return false;
    const question = answer.data;
    if (!isFilled(question)) return true;

    const isRight = await new Promise<boolean | undefined>((reply) => setAsked({ question, reply }));
    setAsked(undefined);
    if (isRight === false) complaint.start(() => ToastUtil.showText('回答错误'), WRONG_ANSWER_DELAY_MS);
    hasPassed.current = isRight === true;
    return hasPassed.current;
  }

  return {
    passQuestion,
    dialog: (
      <PublishQuestion
        visible={asked !== undefined}
        question={asked?.question ?? {}}
        sureClick={(isRight) => asked?.reply(isRight)}
        cancelClick={() => asked?.reply()}
      />
    ),
  };
}
