type Subscriptions<Payloads> = {
  [Name in keyof Payloads]?: Set<{ listener: (payload: Payloads[Name]) => unknown }>;
};

/** Events by name, each with a payload of its own type. Without `onError`, what a listener throws is passed on. */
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

    /** Reaches those who listened when it began, and still do when their turn comes. */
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

    /** How many listen, to anything. A number that only grows is a leak. */
    listenerCount: () => count,
  };
}
