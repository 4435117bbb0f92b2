import { createContext, type ReactNode, use, useEffect, useEffectEvent, useRef } from 'react';
import { Platform, type ScrollView, type ScrollViewProps, View } from 'react-native';
import { TypingScroll } from '#/components/layout/TypingScroll';
import { space } from '#/core/constants/theme';
import { useTimeout } from '#/core/hooks/useTimeout';

const RevealContext = createContext<((view: View | null) => void) | undefined>(undefined);

/** Scrolls the page around the caller so that one of its views stands at the top. */
export const useReveal = () => use(RevealContext);

interface RevealScrollProps extends Omit<ScrollViewProps, 'ref'> {
  /** The height of what lies over the top of the page. */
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

  /** A check marks many rows at once, and the first of them is where the user begins. */
  async function scrollToTopmost() {
    const top = Math.min(...(await Promise.all(asked.current.splice(0).map(topOf))));
    if (Number.isFinite(top)) scroller.current?.scrollTo({ y: Math.max(top - overlay - space.md, 0) });
  }

  function reveal(view: View | null) {
    if (!view) return;
    asked.current.push(view);
    // Only then do rows that appear with this press have their place.
    timeout.start(scrollToTopmost, 0);
  }

  return (
    <TypingScroll
      ref={scroller}
      keyboardShouldPersistTaps="handled"
      // A browser would count the scroll that brings a focused field into view as a drag.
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
  /** What calls for the user's attention, as an object; each new one counts anew. */
  by: object | undefined;
  children: ReactNode;
}

/** A row that comes into view when something is found in it. */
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
