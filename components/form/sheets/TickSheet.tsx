import type { ComponentProps } from 'react';
import { FormSheet, SheetHeader } from './FormSheet';
import { TickList } from './TickList';

interface TickSheetProps extends ComponentProps<typeof TickList> {
  visible: boolean;
  title: string;
  tips?: string | null;
  onBackgroundTap?: () => void;
}

/** A title over a list with a tick on the chosen text. The back key does nothing. */
export function TickSheet({ visible, title, tips, onBackgroundTap, ...list }: TickSheetProps) {
  return (
    <FormSheet visible={visible} label={title} tips={tips} onBackgroundTap={onBackgroundTap}>
      <SheetHeader title={title} height={47} ruled />
      <TickList {...list} />
    </FormSheet>
  );
}
