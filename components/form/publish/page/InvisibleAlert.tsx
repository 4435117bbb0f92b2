import { useState } from 'react';
import { CommonAlert } from '#/components/dialogs/CommonAlert';
import { ONLINE_CHANGE_REFUSED } from '#/core/api/goods/seller';
import { changeOnlineState } from '#/core/queries/selling';
import { toastFailure } from '#/core/request/failures';

/** Tells an invisible seller, once, that nobody will find the goods. */
export function InvisibleAlert({ isInvisible }: { isInvisible: boolean }) {
  const [isAnswered, setAnswered] = useState(false);
  const [refusal, setRefusal] = useState<string>();
  const close = () => setAnswered(true);
  const closeRefusal = () => setRefusal(undefined);

  async function goOnline() {
    close();
    const answer = await changeOnlineState();
    if (answer.ok) return;
    if (answer.kind === 'refusal' && answer.code === ONLINE_CHANGE_REFUSED) setRefusal(answer.message);
    else toastFailure(answer);
  }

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
