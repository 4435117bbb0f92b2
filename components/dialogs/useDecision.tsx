import { CommonAlert } from './CommonAlert';
import { useAsk } from './DialogHost';

interface Alternatives {
  title?: string;
  message?: string;
  /** The button that stands out, and the one that Enter presses. */
  main?: string;
  other?: string;
}

/** Lets the user decide in the middle of a deed. The back key decides nothing. */
export function useDecision() {
  const ask = useAsk();
  return ({ title, message, main = '确定', other = '取消' }: Alternatives) =>
    ask<'main' | 'other'>((visible, reply) => (
      <CommonAlert
        visible={visible}
        title={title}
        message={message}
        cancel={other}
        sure={main}
        onBack={() => reply()}
        cancelClick={() => reply('other')}
        sureClick={() => reply('main')}
      />
    ));
}
