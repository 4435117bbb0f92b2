const { dirname, relative } = require('node:path');
const { setFlagsFromString } = require('node:v8');
const { runInNewContext, Script } = require('node:vm');
const { default: Runtime } = require('jest-runtime');

const APP_CODE = /^(app|screens|components|core(?![\\/]api[\\/]))[\\/](?!.*\.test\.tsx?$)/;
const VIEWS = /[\\/]mockNativeComponent\.js$/;
const TEST_CODE = /^testing[\\/]|^(?!node_modules).*\.test\.tsx?$/;

// Exit as soon as nothing is left to wait for. Jest gives a worker half a second to end, but on a busy machine Node
// needs longer to free its memory. `exit` skips that. A real leak is still reported, since the event does not come
// then.
if (process.send) process.once('beforeExit', () => process.exit());

// Node leaves up to a gigabyte of garbage uncollected. Jest would think that the worker is full, and replace it.
const GARBAGE_BYTES = 800e6;
setFlagsFromString('--expose-gc');
const collectGarbage = runInNewContext('gc');

const doNothing = () => {};

/** What this worker has compiled, by file. Running a script again evaluates its module anew. */
const scripts = new Map();

/** The transformed code, by project and file. Not kept by a watching run, whose one process sees files change. */
const transforms = new Map();
const areFilesFixed = Boolean(process.send);

/** Remembers where modules are. Jest looks at the disk for each import of ours, though no file moves during a run. */
function rememberAnswers(resolver) {
  if (Object.hasOwn(resolver, 'resolveStubModuleName')) return;
  const find = resolver.resolveStubModuleName.bind(resolver);
  const answers = new Map();
  resolver.resolveStubModuleName = (from, name) => {
    const key = `${dirname(from)}\0${name}`;
    if (!answers.has(key)) answers.set(key, find(from, name));
    return answers.get(key);
  };
}

/**
 * Gives every test a newly started app, with no reset hooks in the app's code.
 *
 * `jest.resetModules()` forgets only the app's modules here, since loading React Native again would take a second each
 * time. What a test file imports from the app always leads to the current copy.
 */
module.exports = class AppRuntime extends Runtime {
  /** The file that each import led to, by importing file. Imports of mocks are left out. */
  #found = new Map();

  constructor(config, environment, resolver, ...rest) {
    rememberAnswers(resolver);
    super(config, environment, resolver, ...rest);
  }

  #matches(pattern, file) {
    return pattern.test(relative(this._config.rootDir, file));
  }

  transformFile(filename, options) {
    if (options?.isInternalModule) return super.transformFile(filename, options);
    const key = `${this._config.id}\0${filename}`;
    const known = this._fileTransforms.get(filename) ?? transforms.get(key);
    if (!known) {
      const code = super.transformFile(filename, options);
      if (areFilesFixed) transforms.set(key, this._fileTransforms.get(filename));
      return code;
    }
    this._fileTransforms.set(filename, known);
    if (known.sourceMapPath) this._sourceMapRegistry.set(filename, known.sourceMapPath);
    return known.code;
  }

  createScriptFromCode(code, filename) {
    const known = scripts.get(filename);
    if (known?.code === code) return known.script;
    const columnOffset = this._fileTransforms.get(filename)?.wrapperLength;
    const script = new Script(this.wrapCodeInModuleWrapper(code), { filename, columnOffset });
    scripts.set(filename, { code, script });
    return script;
  }

  _createJestObjectFor(from) {
    // App code never uses `jest`, and would get a new object with each module of each test.
    if (this.#matches(APP_CODE, from)) return undefined;
    const jest = super._createJestObjectFor(from);
    // The preset would give every view six mock functions of its own, which no test ever reads.
    return VIEWS.test(from) ? { ...jest, fn: () => doNothing } : jest;
  }

  teardown() {
    super.teardown();
    if (process.memoryUsage().heapUsed > GARBAGE_BYTES) collectGarbage();
  }

  resetModules() {
    for (const file of this._moduleRegistry.keys()) {
      if (this.#matches(APP_CODE, file)) this._moduleRegistry.delete(file);
    }
  }

  setMock(...mock) {
    this.#found.clear();
    super.setMock(...mock);
  }

  /** Remembers where an import led. Jest would look it up each time, and every test repeats the app's imports. */
  #load(from, name) {
    if (this._isolatedModuleRegistry) return super.requireModuleOrMock(from, name);
    if (!this.#found.has(from)) this.#found.set(from, new Map());
    const files = this.#found.get(from);
    const known = this._moduleRegistry.get(files.get(name));
    if (known) return known.exports;

    const found = super.requireModuleOrMock(from, name);
    const file = this._resolver.isCoreModule(name) ? undefined : this._resolveCjsModule(from, name);
    if (this._moduleRegistry.get(file)?.exports === found) files.set(name, file);
    return found;
  }

  requireModuleOrMock(from, name) {
    const load = () => this.#load(from, name);
    const followsResets =
      /^[#.]/.test(name) &&
      this.#matches(TEST_CODE, from) &&
      this.#matches(APP_CODE, this._resolver.getMockModule(from, name) ?? this._resolveCjsModule(from, name));
    if (!followsResets) return load();

    return new Proxy({ ...load() }, { get: (_, key) => load()[key] });
  }
};
