// Jest lets a test that has run out of time go on, which would break all that follow it in its file. So whatever it is
// doing comes to an end before anything is cleaned up, and then it stops for good. This file is loaded before the
// testing library, since hooks run in the order in which they are added.
let testsEnded = 0;
let underWay: Promise<unknown> | undefined;

afterEach(async () => {
  testsEnded += 1;
  await underWay;
});

/** Gives the function by which one test takes its steps. */
export function stepsOfThisTest() {
  const before = testsEnded;
  return function step(work: () => PromiseLike<unknown>) {
    if (testsEnded !== before) return new Promise<never>(() => {});
    // React wants to be waited for only once.
    underWay = Promise.resolve(work());
    return underWay;
  };
}
