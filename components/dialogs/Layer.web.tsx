import { type ReactNode, useEffect, useRef } from 'react';
import { Modal, StyleSheet, View } from 'react-native';
import { clipped } from '#/core/constants/theme';
import { returnFocus } from '#/core/platform/focus/trail.web';

interface LayerProps {
  label: string;
  isLeaving: boolean;
  onBack: () => void;
  children: ReactNode;
}

/** The web build's `Modal` keeps the focus inside. Escape arrives as the back key. */
export function Layer({ label, isLeaving, children }: LayerProps) {
  return (
    <Modal transparent aria-label={label}>
      <Content isLeaving={isLeaving}>{children}</Content>
    </Modal>
  );
}

/** The elements that the Tab key may reach. Some can still refuse the focus, such as a disabled button. */
const STOPS = 'a[href], button, input, textarea, iframe, [tabindex="0"]';

/** Shift+Tab at a dialog's start leads to its last control. The modal alone would only return to the start. */
function focusLastOnShiftTab(event: KeyboardEvent) {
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
    // Focus this page now: a closing modal returns the focus to the element that has it now, even if the user is in
    // another field by then. This page no longer exists then, so `returnFocus` can decide instead.
    if (!page.current?.contains(document.activeElement)) page.current?.focus();
    page.current?.addEventListener('keydown', focusLastOnShiftTab);
    return () => queueMicrotask(returnFocus);
  }, []);

  useEffect(() => {
    if (!isLeaving) return;
    // Otherwise the closing modal would take the focus back from a field that is already in use.
    const hideFocusFromModal = (event: FocusEvent) => event.stopPropagation();
    // Until the leaving modal has gone, it covers the window, so that a double click presses nothing below. But let the
    // user click into a field there.
    const enterField = (event: MouseEvent) => {
      const stack = document.elementsFromPoint(event.clientX, event.clientY);
      const below = stack.find((each) => !each.contains(page.current));
      if (!(below instanceof HTMLElement) || !below.matches('input, textarea')) return;
      event.preventDefault();
      below.focus();
    };
    window.addEventListener('focus', hideFocusFromModal, true);
    window.addEventListener('mousedown', enterField);
    return () => {
      window.removeEventListener('focus', hideFocusFromModal, true);
      window.removeEventListener('mousedown', enterField);
    };
  }, [isLeaving]);

  return (
    // A second press of Enter would repeat the press that closed the dialog.
    <div inert={isLeaving} style={CONTENTS}>
      {/* Takes the first focus, which would otherwise outline a button or open the keyboard. */}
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
