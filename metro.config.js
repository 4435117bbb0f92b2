const { createHash } = require('node:crypto');
const { getDefaultConfig } = require('expo/metro-config');

// The `#/` alias comes from tsconfig.json, and the React Compiler is switched on in app.config.ts.
const config = getDefaultConfig(__dirname);

// Metro keeps one cache for all checkouts, in the system's temporary folder. Settings are written
// into the code it caches, yet are no part of its key: without this, a production build could be
// handed the sandbox's modules.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = createHash('sha1').update(JSON.stringify(settings.sort())).digest('hex');

const builtFiles = new RegExp(`^${__dirname.replace(/\W/g, '\\$&')}[\\\\/](\\.cache|dist)[\\\\/]`);
config.resolver.blockList = [config.resolver.blockList, builtFiles].flat();

module.exports = config;
