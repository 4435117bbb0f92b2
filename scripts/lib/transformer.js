const { createHash, randomUUID } = require('node:crypto');
const { mkdirSync, readFileSync, renameSync, writeFileSync } = require('node:fs');
const { dirname, join } = require('node:path');
const { deserialize, serialize } = require('node:v8');
const { internal_supervisingTransformerPath, unstable_transformerPath } = require('expo/metro-config');
const { sharedCache } = require('./sharedCache.js');

const { getCacheKey } = require(internal_supervisingTransformerPath);
const { transform } = require(unstable_transformerPath);

const CACHE = sharedCache('velmora-metro');

// The names that a build replaces in a module's code: `EXPO_PUBLIC_*` by settings, `EXPO_BASE_URL` and `APP_MANIFEST`
// by the configuration, `Platform.OS` and `EXPO_OS` by the platform.
const NAMES_BUILD = /EXPO_|APP_MANIFEST/;
const NAMES_PHONE = /Platform/;

let toolchain;

/** A hash of all that a module's compiled code depends on. `undefined` if only one kind of build can use that code. */
function sharedKey({ publicPath, ...config }, projectRoot, file, source, options) {
  if (options.dev || options.type === 'asset' || NAMES_BUILD.test(source)) return;
  toolchain ??= getCacheKey(config, { projectRoot }) + readFileSync(__filename);

  const { baseUrl, ...custom } = options.customTransformOptions;
  const platform = options.platform === 'web' || NAMES_PHONE.test(source) ? options.platform : 'phone';
  const parts = [toolchain, file, source, { ...options, customTransformOptions: custom, platform }];
  return createHash('sha1').update(JSON.stringify(parts)).digest('hex');
}

function read(path) {
  try {
    return deserialize(readFileSync(path));
  } catch {
    return;
  }
}

/** Several builds may write the same file at once. */
function write(path, result) {
  const draft = `${path}.${randomUUID()}`;
  mkdirSync(dirname(path), { recursive: true });
  writeFileSync(draft, serialize(result));
  renameSync(draft, path);
}

/**
 * Compiles a module as Expo does, but only once for builds in which it is the same: the sandbox's and the one for
 * production, Android's and iOS's. Metro's own cache, which is asked first, keeps every build apart.
 */
exports.transform = async (config, projectRoot, file, data, options) => {
  const key = sharedKey(config, projectRoot, file, data.toString(), options);
  if (!key) return transform(config, projectRoot, file, data, options);

  const path = join(CACHE, key.slice(0, 2), key);
  const known = read(path);
  if (known) return known;
  const result = await transform(config, projectRoot, file, data, options);
  write(path, result);
  return result;
};
