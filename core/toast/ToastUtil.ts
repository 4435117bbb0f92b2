import { toastStore } from '#/core/toast/toastStore';

const STANDARD_DURATION_MS = 3000;

/** Each of the two loading operations returns the function that removes its own toast. */
export const ToastUtil = {
  showText(content: string | null | undefined) {
    if (!content) return;
    // Several calls often fail for one reason, which the user needs to read only once.
    toastStore.remove((toast) => toast.kind === 'text' && toast.content === content);
    toastStore.add({ kind: 'text', content, mask: false }, STANDARD_DURATION_MS);
  },

  showLoading: () => toastStore.add({ kind: 'loading', content: '', mask: true }, STANDARD_DURATION_MS),

  /** With a duration of 0 the toast stays until it is removed. */
  showLoadingWithText: (content: string, durationMs = 0) =>
    toastStore.add({ kind: 'loading', content, mask: false }, durationMs),

  /** Removes every loading toast and leaves messages up. */
  hideLoading: () => toastStore.remove((toast) => toast.kind === 'loading'),

  hideAllTips: () => toastStore.remove(() => true),
};
