const ADVANCE_MS = 5000;
const RESUME_MS = 5000;

/**
 * Decides when the banner may turn its page by itself: not during a touch or soon after, and not while the user types.
 */
export function createAutoAdvance() {
  const resumeTimers = new Set<ReturnType<typeof setTimeout>>();
  let mayAdvance = true;
  let touchEnded = true;

  function endTouch() {
    touchEnded = true;
    const timer = setTimeout(() => {
      resumeTimers.delete(timer);
      if (touchEnded) mayAdvance = true;
    }, RESUME_MS);
    resumeTimers.add(timer);
  }

  return {
    /** Returns the function that ends every timer. */
    swiperInterval(advance: () => void) {
      const interval = setInterval(() => mayAdvance && advance(), ADVANCE_MS);
      return () => {
        clearInterval(interval);
        for (const timer of resumeTimers) clearTimeout(timer);
      };
    },
    startTouch() {
      mayAdvance = false;
      touchEnded = false;
    },
    endTouch,
    /** Call if a touch ends without an event: the pager has taken it over, or a pressed mouse has left the banner. */
    loseTouch() {
      if (!touchEnded) endTouch();
    },
    setTyping(isTyping: boolean) {
      mayAdvance = !isTyping;
    },
  };
}
