const ADVANCE_MS = 5000;
const RESUME_MS = 5000;

/** When the banner may turn its page by itself: not under a finger, not soon after one, not during typing. */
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
    /** No end is reported of a touch that the pager takes over, nor of a mouse that leaves pressed. */
    loseTouch() {
      if (!touchEnded) endTouch();
    },
    setTyping(isTyping: boolean) {
      mayAdvance = !isTyping;
    },
  };
}
