import { resetStandIns } from '#/testing/stand-ins/state';

// Hooks run last to first, so this one follows the unmounting and the test file's own hooks.
afterEach(() => {
  resetStandIns();
  jest.resetModules();
});

// Answers and timers arrive whenever they like, as on a phone, and tests wait for what they cause.
// React would complain of each one.
const printError = console.error;
console.error = (...args: unknown[]) => {
  if (!String(args[0]).includes('not wrapped in act(')) printError(...args);
};
