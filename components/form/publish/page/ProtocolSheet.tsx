import { createContext, type ReactNode, use, useState } from 'react';
import { PublishBottomHTMLModal } from '#/components/form/prompts/PublishBottomHTMLModal';
import { useLatest } from '#/core/hooks/useLatest';
import { dismissKeyboard } from '#/core/platform/keyboard';
import { getServiceProtocol } from '#/core/queries/texts';
import { dataOrNull } from '#/core/request/outcome';

/** The pages that a seller can read, each with the text of its button. */
const BUTTONS = { 用户服务协议: '同意', 交易安全规范: '我已知晓', 购买须知: '' };

export type Protocol = keyof typeof BUTTONS;

const ProtocolContext = createContext<(name: Protocol) => unknown>(() => {});

export const useShowProtocol = () => use(ProtocolContext);

interface ProtocolProviderProps {
  /** Called when the seller agrees to the service agreement on its page. */
  onAgree: () => void;
  children: ReactNode;
}

/** Lets its children open the platform's agreements, in one sheet. */
export function ProtocolProvider({ onAgree, children }: ProtocolProviderProps) {
  const [page, setPage] = useState<{ name: Protocol; url: string }>();
  const latest = useLatest();

  async function show(name: Protocol) {
    dismissKeyboard();
    const isCurrent = latest.begin();
    const [entry] = dataOrNull(await getServiceProtocol(name)) ?? [];
    if (isCurrent() && entry?.ApollValue) setPage({ name, url: entry.ApollValue });
  }

  return (
    <ProtocolContext value={show}>
      {children}
      <PublishBottomHTMLModal
        visible={page !== undefined}
        url={page?.url}
        title={page?.name === '购买须知' ? page.name : undefined}
        bottomBtnTitle={page && BUTTONS[page.name]}
        onTapAgree={() => page?.name === '用户服务协议' && onAgree()}
        onHiddeModal={() => setPage(undefined)}
      />
    </ProtocolContext>
  );
}
