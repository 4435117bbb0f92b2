import { configure } from '@testing-library/react-native';
import { resetStandIns } from '#/testing/stand-ins/state';

// A wait may include compiling a lazy chunk on a busy machine. Only a failing test waits for the whole limit.
configure({ asyncUtilTimeout: 15_000 });

// Timers that one test's app has started must not run during the next test.
const timers = new Set<ReturnType<typeof setTimeout>>();
const { clearTimeout: clearRealTimer } = globalThis;

for (const name of ['setTimeout', 'setInterval'] as const) {
  const schedule = globalThis[name];
  Object.assign(globalThis, {
    [name]: (...args: Parameters<typeof setTimeout>) => {
      const timer = schedule(...args);
      timers.add(timer);
      return timer;
    },
  });
}

const isClockFake = () => 'clock' in setTimeout;

function dropTimers() {
  for (const timer of timers) clearRealTimer(timer);
  timers.clear();
  if (isClockFake()) jest.clearAllTimers();
}

let isFirstTest = true;
let wasClockFake = false;

beforeEach(() => {
  if (!isFirstTest) {
    dropTimers();
    resetStandIns();
    jest.resetModules();
  }
  isFirstTest = false;
  wasClockFake = isClockFake();
});

afterEach(() => {
  if (!wasClockFake) jest.useRealTimers();
});

afterAll(dropTimers);

// Hide React's warnings about updates outside `act`. Answers and timers arrive at any time, as on a phone, and tests
// wait for their effects.
const printError = console.error;
console.error = (...args: unknown[]) => {
  if (!String(args[0]).includes('not wrapped in act(')) printError(...args);
};
