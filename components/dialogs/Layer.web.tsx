import { type ReactNode, useEffect, useRef } from 'react';
import { Modal, StyleSheet, View } from 'react-native';
import { clipped } from '#/core/constants/theme';
import { giveFocusBack } from '#/core/platform/focus/trail.web';

interface LayerProps {
  label: string;
  isLeaving: boolean;
  onBack: () => void;
  children: ReactNode;
}

/** The browser's modal holds the focus. Escape arrives as the back key. */
export function Layer({ label, isLeaving, children }: LayerProps) {
  return (
    <Modal transparent aria-label={label}>
      <Content isLeaving={isLeaving}>{children}</Content>
    </Modal>
  );
}

/** What the Tab key may reach. Some of it can still refuse the focus. */
const STOPS = 'a[href], button, input, textarea, iframe, [tabindex="0"]';

/** Going back from a dialog's start leads to its last control. The modal would only return to the start. */
function goRound(event: KeyboardEvent) {
  const { key, shiftKey, target: page, currentTarget } = event;
  if (key !== 'Tab' || !shiftKey || page !== currentTarget || !(page instanceof HTMLElement)) return;
  event.preventDefault();
  for (const stop of [...page.querySelectorAll<HTMLElement>(STOPS)].reverse()) {
    stop.focus();
    if (document.activeElement === stop) return;
  }
}

function Content({ isLeaving, children }: Pick<LayerProps, 'isLeaving' | 'children'>) {
  const page = useRef<View & HTMLElement>(null);

  useEffect(() => {
    // Whatever has the focus now, the modal gives it back as it goes, even if the user is in some field by then. What
    // lies inside has gone by then, too, which leaves the giving back to the trail.
    if (!page.current?.contains(document.activeElement)) page.current?.focus();
    page.current?.addEventListener('keydown', goRound);
    return () => queueMicrotask(giveFocusBack);
  }, []);

  useEffect(() => {
    if (!isLeaving) return;
    // The modal would fetch the focus back from a field that is already in use.
    const letGo = (event: FocusEvent) => event.stopPropagation();
    // It also covers the window until it has gone, so that a double click presses nothing below. A field may be entered.
    const enterField = (event: MouseEvent) => {
      const stack = document.elementsFromPoint(event.clientX, event.clientY);
      const below = stack.find((each) => !each.contains(page.current));
      if (!(below instanceof HTMLElement) || !below.matches('input, textarea')) return;
      event.preventDefault();
      below.focus();
    };
    window.addEventListener('focus', letGo, true);
    window.addEventListener('mousedown', enterField);
    return () => {
      window.removeEventListener('focus', letGo, true);
      window.removeEventListener('mousedown', enterField);
    };
  }, [isLeaving]);

  return (
    // A second press of Enter would repeat what has closed it.
    <div inert={isLeaving} style={CONTENTS}>
      {/* Takes the first focus, which would otherwise ring a button or open the keyboard. */}
      <View ref={page} tabIndex={-1} style={styles.page}>
        {children}
      </View>
    </div>
  );
}

const CONTENTS = { display: 'contents' };

const styles = StyleSheet.create({
  page: { flex: 1, ...clipped, outlineWidth: 0, outlineStyle: 'solid' },
});
