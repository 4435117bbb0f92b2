import type { ReactNode } from 'react';
import { CardRow } from '#/components/lists/CardRow';
import { RowSeparator } from './ConversationRow';

interface ConversationCardProps {
  index: number;
  lastIndex: number;
  children: ReactNode;
}

/** Wraps one row of a conversation list that is drawn as a card. */
export const ConversationCard = ({ index, lastIndex, children }: ConversationCardProps) => (
  <CardRow isFirst={index === 0} isLast={index === lastIndex}>
    {children}
    {index < lastIndex && <RowSeparator />}
  </CardRow>
);
