const canScroll = (element: Element) => /auto|scroll/.test(getComputedStyle(element).overflowY);

/** Scrolls the innermost box around `element` that can still move that way. */
function scrollFrom(element: Element | null, distance: number) {
  for (let box = element; box; box = box.parentElement) {
    const before = box.scrollTop;
    if (canScroll(box)) box.scrollTop += distance;
    if (box.scrollTop !== before) return;
  }
}

/** In a wide window, a mouse wheel that turns beside the app scrolls what the app shows at that height. */
export function followWheelBeside() {
  window.addEventListener('wheel', (event) => {
    if (event.target !== document.documentElement) return;
    const inApp = document.elementFromPoint(window.innerWidth / 2, event.clientY);
    // Lists listen to the wheel, too. If one cancels the event, don't scroll.
    if (inApp?.dispatchEvent(new WheelEvent('wheel', event))) scrollFrom(inApp, event.deltaY);
  });
}
