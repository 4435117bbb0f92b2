const { createHash } = require('node:crypto');
const { posix } = require('node:path');

/** What the modules of a script import: with `import()` if `isLate`, or else at once. */
const importsOf = ({ metadata }, graph, isLate) =>
  metadata.modulePaths
    .flatMap((path) => [...(graph.dependencies.get(path)?.dependencies.values() ?? [])])
    .filter(({ data }) => Boolean(data.data.asyncType) === isLate)
    .map(({ absolutePath }) => absolutePath);

/**
 * Expo puts what several chunks share into one script, which the page loads before the app, although the app needs none
 * of it. This turns that script into a chunk as well. Instead, the page loads a note that names its address and the
 * chunks that need it, for `core/platform/sharedScript.web.ts`.
 */
exports.withLateSharedScript = (serialize) => async (entry, preModules, graph, options) => {
  const bundle = await serialize(entry, preModules, graph, options);
  const scripts = bundle.artifacts?.filter(({ type }) => type === 'js') ?? [];
  const shared = scripts.find(({ originFilename }) => originFilename.endsWith('__common.js'));
  if (!shared) return bundle;

  const held = new Set(shared.metadata.modulePaths);
  const isHeld = (path) => held.has(path);
  const users = scripts.filter((script) => script !== shared && importsOf(script, graph, false).some(isHeld));

  // Expo expects the page to have loaded the shared modules, so it gives an import() of them no address.
  const others = scripts.filter((script) => script !== shared && !users.includes(script));
  const lost = others.flatMap((script) => importsOf(script, graph, true)).find(isHeld);
  if (lost) {
    throw new Error(
      `Several chunks hold ${lost}. To load it with import() as well, give that a file of its own.`,
    );
  }

  const base = (graph.transformOptions.customTransformOptions?.baseUrl ?? '').replace(/\/+$/, '');
  const addressOf = ({ filename }) => `${base}/${filename}`;
  const source = `sharedScript=${JSON.stringify({ address: addressOf(shared), users: users.map(addressOf) })};`;
  const hash = createHash('md5').update(source).digest('hex');
  const note = {
    type: 'js',
    filename: posix.join(posix.dirname(shared.filename), `shared-${hash}.js`),
    originFilename: 'shared.js',
    metadata: { ...shared.metadata, modulePaths: [], paths: {} },
    source,
  };

  shared.metadata.isAsync = true;
  for (const { metadata } of scripts) {
    metadata.requires = metadata.requires.map((name) => (name === shared.filename ? note.filename : name));
  }
  return { ...bundle, artifacts: [...bundle.artifacts, note] };
};
