import type { ReactNode } from 'react';
import { CardRow } from '#/components/lists/CardRow';
import { RowSeparator } from './ConversationRow';

interface ConversationCardProps {
  index: number;
  lastIndex: number;
  children: ReactNode;
}

/** Holds one row of a list of conversations that lies as a card on its page. */
export const ConversationCard = ({ index, lastIndex, children }: ConversationCardProps) => (
  <CardRow isFirst={index === 0} isLast={index === lastIndex}>
    {children}
    {index < lastIndex && <RowSeparator />}
  </CardRow>
);
