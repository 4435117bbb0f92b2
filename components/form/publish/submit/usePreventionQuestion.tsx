import { useRef } from 'react';
import { useAsk } from '#/components/dialogs/DialogHost';
import { preventionTipsApi } from '#/core/api/goods/preventionTips';
import { useTimeout } from '#/core/hooks/useTimeout';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { isFilled } from '#/core/validation/emptiness';
import { PublishQuestion } from './PublishQuestion';

const WRONG_ANSWER_DELAY_MS = 200;

/** Asks the seller a question about fraud. Once answered rightly, it is not asked again on this screen. */
export function usePreventionQuestion() {
  const ask = useAsk();
  const hasPassed = useRef(false);
  const complaint = useTimeout();

  return async () => {
    if (hasPassed.current) return true;
    const answer = await call(preventionTipsApi.question);
    if (!answer.ok) return false;
    const question = answer.data;
    if (!isFilled(question)) return true;

    const isRight = await ask<boolean>((visible, reply) => (
      <PublishQuestion visible={visible} question={question} sureClick={reply} cancelClick={() => reply()} />
    ));
    if (isRight === false) complaint.start(() => ToastUtil.showText('回答错误'), WRONG_ANSWER_DELAY_MS);
    hasPassed.current = isRight === true;
    return hasPassed.current;
  };
}
