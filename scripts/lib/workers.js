const { availableParallelism, totalmem } = require('node:os');

/** How many workers a test runner takes: `WORKERS`, or one for each core, as far as the memory goes. */
exports.workersFor = (bytesEach) => {
  // A container may have less than its machine.
  const memory = Math.min(totalmem(), process.constrainedMemory() || Number.POSITIVE_INFINITY);
  const fitting = Math.max(1, Math.min(availableParallelism(), Math.floor(memory / bytesEach)));
  return Number(process.env.WORKERS) || fitting;
};
