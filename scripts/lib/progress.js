const { writeSync } = require('node:fs');

/** Reports to a terminal how far Jest or Playwright is, on one line. `run` opens the terminal as file 3. */
module.exports = class Progress {
  #done = 0;
  #total = 0;

  #count(what) {
    this.#done += 1;
    writeSync(3, `\r… ${this.#done} of ${this.#total} ${what}\x1b[K`);
  }

  onRunStart({ numTotalTestSuites }) {
    this.#total = numTotalTestSuites;
  }

  onTestResult() {
    this.#count('test files');
  }

  onBegin(_config, suite) {
    this.#total = suite.allTests().length;
  }

  onTestEnd() {
    this.#count('browser tests');
  }
};
