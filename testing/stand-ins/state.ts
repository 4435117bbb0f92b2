const resets: (() => void)[] = [];

/** A map that is empty at the start of every test. */
export function testMap() {
  const map = new Map<string, string>();
  resets.push(() => map.clear());
  return map;
}

/** A spy that is back to `implementation` at the start of every test. */
export function testSpy<Args extends unknown[], Result>(implementation: (...args: Args) => Result) {
  const spy = jest.fn(implementation);
  resets.push(() => spy.mockReset().mockImplementation(implementation));
  return spy;
}

export function resetStandIns() {
  for (const reset of resets) reset();
}
