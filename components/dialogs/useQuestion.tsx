import { useState } from 'react';
import { CommonAlert } from './CommonAlert';

/** Asks before something is done: `ask` puts the question, and the screen draws `dialog` once. */
export function useQuestion(title: string, onSure: () => unknown) {
  const [isAsking, setAsking] = useState(false);
  const close = () => setAsking(false);
  return {
    ask: () => setAsking(true),
    dialog: (
      <CommonAlert
        visible={isAsking}
        title={title}
        cancel="取消"
        sure="确定"
        cancelClick={close}
        onBack={close}
        sureClick={() => {
          close();
          void onSure();
        }}
      />
    ),
  };
}
