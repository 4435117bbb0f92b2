// Jest lets a test go on after its time has run out, which would break all later tests in its file. So its current step
// ends before anything is cleaned up, and its next step never resolves. This file is loaded before the testing library,
// since hooks run in the order in which they are added.
let testsEnded = 0;
let underWay: Promise<unknown> | undefined;

afterEach(async () => {
  testsEnded += 1;
  await underWay;
});

/** Returns the function through which one test runs its steps. */
export function stepsOfThisTest() {
  const before = testsEnded;
  return function step(work: () => PromiseLike<unknown>) {
    if (testsEnded !== before) return new Promise<never>(() => {});
    // A promise of its own, since what React's `act` returns may be awaited only once.
    underWay = Promise.resolve(work());
    return underWay;
  };
}
