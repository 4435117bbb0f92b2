const { createHash } = require('node:crypto');
const { getDefaultConfig } = require('expo/metro-config');
const { withLateSharedScript } = require('./scripts/lib/serializer.js');

// Every production bundle passes through here, also one that Gradle or Xcode asks for.
if (process.env.NODE_ENV === 'production' && process.env.EXPO_PUBLIC_SANDBOX !== '1') {
  const table = require('tsx/cjs/api').require('./core/constants/settingsTable.ts', __filename);
  const faults = table.findSettingFaults(process.env);
  if (faults.length > 0) {
    console.error(`The build stopped. Set these in .env (see .env.example):\n  ${faults.join('\n  ')}`);
    process.exit(1);
  }
}

// The `#/` alias comes from tsconfig.json, and the React Compiler is switched on in app.config.ts.
const config = getDefaultConfig(__dirname);

// Metro keeps one cache for all checkouts, in the system's temporary folder. Settings are written
// into the code it caches, yet are no part of its key: without this, a production build could be
// handed the sandbox's modules. The transformer shares those that are the same with any settings.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = createHash('sha1').update(JSON.stringify(settings.sort())).digest('hex');
config.transformerPath = require.resolve('./scripts/lib/transformer.js');

config.serializer.customSerializer = withLateSharedScript(config.serializer.customSerializer);

const builtFiles = new RegExp(`^${__dirname.replace(/\W/g, '\\$&')}[\\\\/](\\.cache|dist)[\\\\/]`);
config.resolver.blockList = [config.resolver.blockList, builtFiles].flat();

module.exports = config;
