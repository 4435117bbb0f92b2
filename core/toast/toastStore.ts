import { createStore } from '#/core/hooks/createStore';

export interface Toast {
  id: number;
  kind: 'text' | 'loading';
  content: string;
  /** Touches do not reach the screen while a masked toast shows. */
  mask: boolean;
}

const toasts = createStore<readonly Toast[]>([]);
let lastId = 0;
const timers = new Map<number, ReturnType<typeof setTimeout>>();

function remove(matches: (toast: Toast) => boolean) {
  const gone = toasts.get().filter(matches);
  if (gone.length === 0) return;
  for (const { id } of gone) {
    clearTimeout(timers.get(id));
    timers.delete(id);
  }
  toasts.set(toasts.get().filter((toast) => !gone.includes(toast)));
}

/** Shows a toast, for good when the duration is 0. Returns the function that removes it. */
function add(toast: Omit<Toast, 'id'>, durationMs: number) {
  const id = ++lastId;
  const dismiss = () => remove((each) => each.id === id);
  if (durationMs > 0) timers.set(id, setTimeout(dismiss, durationMs));
  toasts.set([...toasts.get(), { ...toast, id }]);
  return dismiss;
}

/** The toasts that show, oldest first. Shaped for `useSyncExternalStore`. */
export const toastStore = { add, remove, getSnapshot: toasts.get, subscribe: toasts.subscribe };
