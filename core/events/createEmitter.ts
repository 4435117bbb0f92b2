type Subscriptions<Payloads> = {
  [Name in keyof Payloads]?: Set<{ listener: (payload: Payloads[Name]) => unknown }>;
};

/** Events by name, each with its own type of payload. Without `onError`, `emit` throws the error of a listener. */
export function createEmitter<Payloads>(onError?: (error: unknown) => void) {
  const subscriptions: Subscriptions<Payloads> = {};
  let count = 0;

  return {
    /** Returns the function that unsubscribes. */
    on<Name extends keyof Payloads>(name: Name, listener: (payload: Payloads[Name]) => unknown) {
      const subscription = { listener };
      const ofName = subscriptions[name] ?? new Set<typeof subscription>();
      subscriptions[name] = ofName.add(subscription);
      count += 1;
      return () => {
        if (ofName.delete(subscription)) count -= 1;
      };
    },

    /** Calls all listeners subscribed when it began, except those that have unsubscribed meanwhile. */
    emit<Name extends keyof Payloads>(name: Name, payload: Payloads[Name]) {
      const ofName = subscriptions[name];
      for (const subscription of [...(ofName ?? [])]) {
        try {
          if (ofName?.has(subscription)) subscription.listener(payload);
        } catch (error) {
          if (!onError) throw error;
          onError(error);
        }
      }
    },

    /** The number of listeners to all events. If it only grows, there is a leak. */
    listenerCount: () => count,
  };
}
