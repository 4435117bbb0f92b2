import { useRef, useState } from 'react';
import { CommonAlert } from '#/components/dialogs/CommonAlert';
import { navigateTo } from '#/core/navigation/navigate';

/**
 * No service tells what became of a publish whose answer was lost, and another press would add the goods again. So the
 * seller, who can look, decides.
 */
export function useRepeatWarning() {
  const [asked, setAsked] = useState<{ reply(goesOn: boolean): void }>();
  const isUnsure = useRef(false);

  function reply(goesOn: boolean) {
    setAsked(undefined);
    asked?.reply(goesOn);
  }

  return {
    noteLostAnswer() {
      isUnsure.current = true;
    },
    /** Whether to publish, which is asked only after a lost answer. */
    async mayPublish() {
      if (!isUnsure.current) return true;
      const goesOn = await new Promise<boolean>((answer) => setAsked({ reply: answer }));
      isUnsure.current = !goesOn;
      return goesOn;
    },
    dialog: (
      <CommonAlert
        visible={asked !== undefined}
        title="商品可能已经发布"
        message="上次发布没有收到结果，重新发布可能会产生重复的商品。请先在已发布的商品中确认。"
        cancel="查看商品"
        sure="重新发布"
        onBack={() => reply(false)}
        cancelClick={() => {
          reply(false);
          navigateTo('GoodsPublishListController', {});
        }}
        sureClick={() => reply(true)}
      />
    ),
  };
}
