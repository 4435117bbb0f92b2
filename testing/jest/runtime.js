const { relative } = require('node:path');
const { default: Runtime } = require('jest-runtime');

const APP_CODE = /^(app|screens|components|core(?![\\/]api[\\/]))[\\/](?!.*\.test\.tsx?$)/;
const TEST_CODE = /^testing[\\/]|^(?!node_modules).*\.test\.tsx?$/;

// Jest gives a worker half a second to end, and on a busy machine Node needs longer to take its heap apart,
// which `exit` skips. The event comes only when nothing is left to wait for, so a real leak is still reported.
if (process.send) process.once('beforeExit', () => process.exit());

/**
 * Gives every test a newly started app, with no reset hooks in the app's code.
 *
 * `jest.resetModules()` here forgets the app's modules only, since loading React Native again would
 * take a second each time. What a test file imports from the app always leads to the current copy.
 */
module.exports = class AppRuntime extends Runtime {
  #matches(pattern, file) {
    return pattern.test(relative(this._config.rootDir, file));
  }

  resetModules() {
    for (const file of this._moduleRegistry.keys()) {
      if (this.#matches(APP_CODE, file)) this._moduleRegistry.delete(file);
    }
  }

  requireModuleOrMock(from, name) {
    const load = () => super.requireModuleOrMock(from, name);
    const followsResets =
      /^[#.]/.test(name) &&
      this.#matches(TEST_CODE, from) &&
      this.#matches(APP_CODE, this._resolver.getMockModule(from, name) ?? this._resolveCjsModule(from, name));
    if (!followsResets) return load();

    return new Proxy({ ...load() }, { get: (_, key) => load()[key] });
  }
};
