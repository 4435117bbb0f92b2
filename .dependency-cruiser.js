/**
 * Sets the import rules between the project's folders for dependency-cruiser, and fails the check
 * on a breach. Folders and packages are told apart by regular expressions on their paths. The
 * layers run from app/ through screens/ and components/ down to core/, and an import may only
 * point downwards.
 */
const TEST = '\\.test\\.tsx?$';
const APP = '^(app|screens|components|core)/';

/** Packages that touch the device or a vendor's service. */
const DEVICE_PACKAGES = [
  '@preeternal/react-native-cookie-manager',
  '@react-native-async-storage/async-storage',
  'expo-(application|clipboard|crypto|device|file-system|image-manipulator|image-picker|media-library)',
  'expo-(notifications|secure-store|splash-screen|updates)',
  'react-native-webview',
];

/**
 * An import breaks the rule when its importer matches `from` and its target matches `to`; an empty
 * object, as in the last two rules, matches everything.
 */
const forbid = (name, comment, from, to) => ({ name, comment, severity: 'error', from, to });
/**
 * Spares test files as importers, so a test in core/ may still import from testing/.
 */
const code = (path) => ({ path, pathNot: TEST });

// In `area-to-area`, `$1` is the folder captured by the `from` path: a file in screens/home/ may
// import from screens/home/, but not from screens/goods/. `tsPreCompilationDeps` keeps type
// imports in the graph, which `cycle` needs to see cycles of types, and is why other rules exempt
// `type-only` explicitly.
module.exports = {
  forbidden: [
    forbid('core-goes-up', 'core/ knows nothing above it.', code('^core/'), {
      path: '^(app|screens|components)/',
    }),
    forbid('components-go-up', 'components/ knows no screen.', code('^components/'), {
      path: '^(app|screens)/',
    }),
    forbid('screens-go-up', 'A screen knows nothing of app/.', code('^screens/'), { path: '^app/' }),
    forbid('area-to-area', 'What two areas need moves down.', code('^screens/([^/]+)/'), {
      path: '^screens/',
      pathNot: '^screens/$1/',
    }),
    forbid('api-stands-alone', 'The sandbox loads core/api too.', code('^core/api/'), {
      pathNot: '^core/api/',
    }),
    forbid('sandbox-to-app', "The sandbox's sums must be its own to check the app's.", code('^sandbox/'), {
      path: APP,
      pathNot: '^core/api/',
    }),
    forbid('app-to-tools', 'Nothing of the sandbox or the tests may be shipped.', code(APP), {
      path: '^(sandbox|testing|e2e|scripts|bench)/',
    }),
    forbid(
      'device-outside-platform',
      'Only core/platform touches the device.',
      { path: APP, pathNot: [TEST, '^core/platform/'] },
      { path: `^node_modules/(${DEVICE_PACKAGES.join('|')})/`, dependencyTypesNot: ['type-only'] },
    ),
    forbid('all-icons', "Import icons singly: 'lucide-react-native/icons/x'.", code(APP), {
      path: '^node_modules/lucide-react-native/dist/[^/]+/(lucide-react-native|icons/index)\\.',
      dependencyTypesNot: ['type-only'],
    }),
    forbid(
      'unused-in-use',
      'Whatever a screen takes up moves out of unused/.',
      { path: APP, pathNot: [TEST, '/unused/'] },
      { path: '/unused/' },
    ),
    forbid('cycle', 'No cycles, not even of types.', {}, { circular: true }),
    forbid('unresolved', 'The import leads nowhere.', {}, { couldNotResolve: true }),
  ],
  options: {
    doNotFollow: { path: 'node_modules' },
    tsConfig: { fileName: 'tsconfig.json' },
    tsPreCompilationDeps: true,
    skipAnalysisNotInRules: true,
    enhancedResolveOptions: {
      exportsFields: ['exports'],
      conditionNames: ['react-native', 'import', 'require', 'node', 'default', 'types'],
      mainFields: ['main', 'module', 'types'],
    },
  },
};
