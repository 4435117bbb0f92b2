const { createHash } = require('node:crypto');
const { posix } = require('node:path');

/** The modules that a script's own import, either at once or with `import()`. */
const importsOf = ({ metadata }, graph, isLate) =>
  metadata.modulePaths
    .flatMap((path) => [...(graph.dependencies.get(path)?.dependencies.values() ?? [])])
    .filter(({ data }) => Boolean(data.data.asyncType) === isLate)
    .map(({ absolutePath }) => absolutePath);

/**
 * Expo puts whatever two chunks share into one script, and has the page load it ahead of the app, which needs none of
 * it. This makes a chunk of that script, too. The page loads a note of its address and of the chunks that build upon it
 * instead, which `core/platform/sharedScript.web.ts` reads.
 */
exports.withLateSharedScript = (serialize) => async (entry, preModules, graph, options) => {
  const bundle = await serialize(entry, preModules, graph, options);
  const scripts = bundle.artifacts?.filter(({ type }) => type === 'js') ?? [];
  const shared = scripts.find(({ originFilename }) => originFilename.endsWith('__common.js'));
  if (!shared) return bundle;

  const held = new Set(shared.metadata.modulePaths);
  const isHeld = (path) => held.has(path);
  const users = scripts.filter((script) => script !== shared && importsOf(script, graph, false).some(isHeld));

  // Expo takes what the page loads to be there, and gives an import() of it no address.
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
