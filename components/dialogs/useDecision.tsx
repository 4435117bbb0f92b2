import type { ReactNode } from 'react';
import { CommonAlert } from './CommonAlert';
import { useAsk } from './DialogHost';

interface Alternatives {
  title?: string;
  message?: string;
  /** What the question is about, beneath it. */
  about?: ReactNode;
  /** The button that stands out, and the one that Enter presses. */
  main?: string;
  /** Another way to go on. Without it there is "取消", which gives nothing, as the back key does. */
  other?: string;
}

/**
 * Lets the user decide in the middle of a deed.
 *
 *     if (!(await decide({ title: '您确定要退出登录吗？' }))) return;
 */
export function useDecision() {
  const ask = useAsk();
  return ({ title, message, about, main = '确定', other }: Alternatives) =>
    ask<'main' | 'other'>(
      (visible, reply) => (
        <CommonAlert
          visible={visible}
          title={title}
          message={message}
          custom={about}
          cancel={other ?? '取消'}
          sure={main}
          onBack={() => reply()}
          cancelClick={() => reply(other ? 'other' : undefined)}
          sureClick={() => reply('main')}
        />
      ),
      // A double tap asks twice, and both must not stand there.
      title ?? message,
    );
}
