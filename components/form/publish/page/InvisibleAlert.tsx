import { useState } from 'react';
import { CommonAlert } from '#/components/dialogs/CommonAlert';
import { ONLINE_CHANGE_REFUSED } from '#/core/api/goods/seller';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { changeOnlineState } from '#/core/queries/selling';
import { toastFailure } from '#/core/request/failures';
import { hasNoAnswer } from '#/core/request/outcome';

interface InvisibleAlertProps {
  isInvisible: boolean;
  /** Leaves the alert open until the service has answered. */
  awaitsAnswer?: boolean;
}

/** Tells an invisible seller, once, that nobody will find the goods. */
export function InvisibleAlert({ isInvisible, awaitsAnswer = false }: InvisibleAlertProps) {
  const [isAnswered, setAnswered] = useState(false);
  const [refusal, setRefusal] = useState<string>();
  const close = () => setAnswered(true);
  const closeRefusal = () => setRefusal(undefined);

  const goOnline = useSubmitLock(async () => {
    if (!awaitsAnswer) close();
    const answer = await changeOnlineState();
    if (!hasNoAnswer(answer)) close();
    if (answer.ok) return;
    if (answer.kind === 'refusal' && answer.code === ONLINE_CHANGE_REFUSED) setRefusal(answer.message);
    else toastFailure(answer);
  });

  return (
    <>
      <CommonAlert
        visible={isInvisible && !isAnswered}
        title="您的账户当前为隐身状态"
        message="隐身状态下，您发布的商品将无法在商品列表展示，且无法被购买。"
        cancel="取消"
        sure="设置在线"
        cancelClick={close}
        sureClick={goOnline}
        onBack={close}
      />
      <CommonAlert
        visible={refusal !== undefined}
        title="温馨提示"
        message={refusal}
        sure="确定"
        sureClick={closeRefusal}
        onBack={closeRefusal}
      />
    </>
  );
}
