const { createHash } = require('node:crypto');
const {
  existsSync,
  mkdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  writeFileSync,
} = require('node:fs');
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

/** Compiles each file once. All workers need the same files at the start: the first compiles, and the others wait. */
function compileOnce(folder, key, compile) {
  const file = join(folder, key);
  const lock = `${file}.lock`;
  mkdirSync(folder, { recursive: true });

  // A lock older than 20 seconds no longer counts. No file takes that long: a killed worker has left the lock behind.
  const isLocked = () => statSync(lock, { throwIfNoEntry: false })?.mtimeMs > Date.now() - 20_000;
  while (!existsSync(file) && isLocked()) sleep(5);
  if (existsSync(file)) return JSON.parse(readFileSync(file, 'utf8'));

  writeFileSync(lock, '');
  try {
    const compiled = compile();
    writeFileSync(`${file}.${process.pid}`, JSON.stringify(compiled));
    renameSync(`${file}.${process.pid}`, file);
    return compiled;
  } finally {
    rmSync(lock, { force: true });
  }
}

/**
 * Compiles as Metro does for Hermes, React Compiler included. Unlike babel-jest's, the cache key leaves out the
 * checkout's path. So a second checkout starts warm.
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
