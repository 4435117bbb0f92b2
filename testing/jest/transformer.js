const { createHash } = require('node:crypto');
const { existsSync, mkdirSync, readFileSync, renameSync, rmdirSync, writeFileSync } = require('node:fs');
const { join, relative } = require('node:path');

const hash = (parts) => createHash('sha1').update(parts.join('\0')).digest('hex');

const TOOLCHAIN = hash([
  readFileSync(__filename),
  readFileSync(require.resolve('../../babel.config.js')),
  ...['@babel/core', 'babel-preset-expo', 'babel-plugin-react-compiler'].map(
    (name) => require(`${name}/package.json`).version,
  ),
]);

const APP_CODE = /^(app|screens|components|core)[\\/](?!.*\.test\.tsx?$)/;

const sleep = (ms) => Atomics.wait(new Int32Array(new SharedArrayBuffer(4)), 0, 0, ms);

/** All workers want the same files at the start: the first to ask for one compiles it, and the others wait. */
function compileOnce(folder, key, compile) {
  const file = join(folder, key);
  const lock = `${file}.lock`;
  mkdirSync(folder, { recursive: true });

  let isOurs = false;
  // A lock that a killed worker has left holds nobody up for long.
  for (const deadline = Date.now() + 20_000; !isOurs && Date.now() < deadline; ) {
    if (existsSync(file)) return JSON.parse(readFileSync(file, 'utf8'));
    try {
      mkdirSync(lock);
      isOurs = true;
    } catch {
      sleep(5);
    }
  }

  try {
    const compiled = compile();
    writeFileSync(`${file}.${process.pid}`, JSON.stringify(compiled));
    renameSync(`${file}.${process.pid}`, file);
    return compiled;
  } finally {
    if (isOurs) rmdirSync(lock);
  }
}

/**
 * Compiles as Metro does for Hermes, React Compiler included. Unlike babel-jest's, the cache key leaves out
 * where the checkout lies, so a second checkout starts warm.
 */
exports.createTransformer = ({ platform }) => {
  // Babel is slow to load, and a worker that finds everything compiled does without.
  const compilers = new Map();
  const compilerFor = (isAppCode) => {
    if (!compilers.has(isAppCode)) {
      const caller = {
        name: 'metro',
        bundler: 'metro',
        engine: 'hermes',
        platform,
        supportsReactCompiler: isAppCode,
      };
      const options = { caller, plugins: ['dynamic-import-node'] };
      compilers.set(isAppCode, require('babel-jest').createTransformer(options));
    }
    return compilers.get(isAppCode);
  };

  const getCacheKey = (source, file, { config, instrument }) => {
    // Only this name is replaced by the platform's, so both phones share the rest.
    const target = platform === 'web' || source.includes('EXPO_OS') ? platform : 'phone';
    return hash([TOOLCHAIN, target, instrument ? file : relative(config.rootDir, file), source]);
  };

  return {
    canInstrument: true,
    getCacheKey,
    process(source, file, options) {
      const { cacheDirectory, rootDir } = options.config;
      const isAppCode = APP_CODE.test(relative(rootDir, file));
      return compileOnce(join(cacheDirectory, 'compiled'), getCacheKey(source, file, options), () => {
        const { code, map } = compilerFor(isAppCode).process(source, file, options);
        return { code, map };
      });
    },
  };
};
