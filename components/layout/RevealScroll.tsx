import { createContext, type ReactNode, use, useEffect, useEffectEvent, useRef } from 'react';
import { Platform, type ScrollView, type ScrollViewProps, View } from 'react-native';
import { TypingScroll } from '#/components/layout/TypingScroll';
import { space } from '#/core/constants/theme';
import { useTimeout } from '#/core/hooks/useTimeout';

const RevealContext = createContext<((view: View | null) => void) | undefined>(undefined);

/** Returns the function that scrolls the surrounding page until one of its views is at the top. */
export const useReveal = () => use(RevealContext);

interface RevealScrollProps extends Omit<ScrollViewProps, 'ref'> {
  /** The height of the header that covers the top of the page. */
  overlay?: number;
}

/** The scrolling body of a form, which can bring any of its rows into view. */
export function RevealScroll({ overlay = 0, contentContainerStyle, children, ...props }: RevealScrollProps) {
  const scroller = useRef<ScrollView>(null);
  const content = useRef<View>(null);
  const asked = useRef<View[]>([]);
  const timeout = useTimeout();

  const topOf = (view: View) =>
    new Promise<number>((resolve) => {
      const cannotTell = () => resolve(Number.POSITIVE_INFINITY);
      if (content.current) view.measureLayout(content.current, (_x, y) => resolve(y), cannotTell);
      else cannotTell();
    });

  /** Several rows can ask at once, such as after a check. Scroll to the topmost one, where the user begins. */
  async function scrollToTopmost() {
    const top = Math.min(...(await Promise.all(asked.current.splice(0).map(topOf))));
    if (Number.isFinite(top)) scroller.current?.scrollTo({ y: Math.max(top - overlay - space.md, 0) });
  }

  function reveal(view: View | null) {
    if (!view) return;
    asked.current.push(view);
    // Wait for the layout: rows that appear with this press have no position yet.
    timeout.start(scrollToTopmost, 0);
  }

  return (
    <TypingScroll
      ref={scroller}
      keyboardShouldPersistTaps="handled"
      // A browser scrolls a focused field into view, and counts that as a drag. The field would lose its focus again.
      keyboardDismissMode={Platform.OS === 'web' ? 'none' : 'on-drag'}
      {...props}
    >
      <View ref={content} collapsable={false} style={contentContainerStyle}>
        <RevealContext value={reveal}>{children}</RevealContext>
      </View>
    </TypingScroll>
  );
}

interface RevealedProps {
  /** Each new object here scrolls the row into view. */
  by: object | undefined;
  children: ReactNode;
}

/** A row that scrolls into view when a check finds something in it. */
export function Revealed({ by, children }: RevealedProps) {
  const reveal = useReveal();
  const row = useRef<View>(null);
  const comeIntoView = useEffectEvent(() => reveal?.(row.current));
  useEffect(() => {
    if (by) comeIntoView();
  }, [by]);

  return (
    <View ref={row} collapsable={false}>
      {children}
    </View>
  );
}
