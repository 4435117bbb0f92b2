import type { ReactNode } from 'react';
import { CommonAlert } from './CommonAlert';
import { useAsk } from './DialogHost';

interface Alternatives {
  title?: string;
  message?: string;
  /** Shown below the question: what it is about. */
  about?: ReactNode;
  /** The button that stands out, and the one that Enter presses. */
  main?: string;
  /** The second button. By default "取消", which returns nothing, like the back key. */
  other?: string;
}

/**
 * Asks the user a question in the middle of an action.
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
      // Named, so that a double tap shows one dialog.
      title ?? message,
    );
}
