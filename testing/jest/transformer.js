const { createHash } = require('node:crypto');
const { readFileSync } = require('node:fs');
const { relative } = require('node:path');
const babelJest = require('babel-jest');

const hash = (parts) => createHash('sha1').update(parts.join('\0')).digest('hex');

const TOOLCHAIN = hash([
  readFileSync(__filename),
  readFileSync(require.resolve('../../babel.config.js')),
  ...['@babel/core', 'babel-preset-expo', 'babel-plugin-react-compiler'].map(
    (name) => require(`${name}/package.json`).version,
  ),
]);

const APP_CODE = /^(app|screens|components|core)[\\/](?!.*\.test\.tsx?$)/;

/**
 * Compiles as Metro does, React Compiler included. Unlike babel-jest's, the cache key leaves out
 * where the checkout lies, so a second checkout starts warm.
 */
exports.createTransformer = ({ platform }) => {
  const babel = (supportsReactCompiler) =>
    babelJest.createTransformer({
      caller: { name: 'metro', bundler: 'metro', platform, supportsReactCompiler },
      plugins: ['dynamic-import-node'],
    });
  const forApp = babel(true);
  const forOthers = babel(false);

  return {
    canInstrument: true,
    getCacheKey: (source, file, { config, instrument }) =>
      hash([TOOLCHAIN, platform, instrument ? file : relative(config.rootDir, file), source]),
    process(source, file, options) {
      const isAppCode = APP_CODE.test(relative(options.config.rootDir, file));
      return (isAppCode ? forApp : forOthers).process(source, file, options);
    },
  };
};
