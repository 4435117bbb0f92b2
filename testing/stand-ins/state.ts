const resets: (() => void)[] = [];

/** Unlike `beforeEach`, this may be called by a module that loads in the middle of a test. */
export const beforeEveryTest = (reset: () => void) => resets.push(reset);

/** A map that is empty at the start of every test. */
export function testMap() {
  const map = new Map<string, string>();
  beforeEveryTest(() => map.clear());
  return map;
}

/** A spy that is back to `implementation` at the start of every test. */
export function testSpy<Args extends unknown[], Result>(implementation: (...args: Args) => Result) {
  const spy = jest.fn(implementation);
  beforeEveryTest(() => spy.mockReset().mockImplementation(implementation));
  return spy;
}

export function resetStandIns() {
  for (const reset of resets) reset();
}
