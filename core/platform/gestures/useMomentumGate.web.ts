/** A browser reports no flings, so every end of the list counts. */
export function useMomentumGate(loadMore: () => unknown) {
  return { onEndReached: () => void loadMore() };
}
