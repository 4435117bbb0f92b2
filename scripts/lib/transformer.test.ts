import { mkdtempSync, rmSync } from 'node:fs';
import os from 'node:os';
import { join } from 'node:path';
import { filesUnder } from '#/scripts/lib/files';
import { ROOT } from '#/scripts/lib/paths';

const env = { ...process.env };
const folder = mkdtempSync(join(os.tmpdir(), 'transformer-'));
jest.spyOn(os, 'tmpdir').mockReturnValue(folder);

afterAll(() => {
  process.env = env;
  rmSync(folder, { recursive: true });
});

interface Build {
  domain: string;
  base: string;
  platform: string;
}

const SANDBOX = { domain: 'trial', base: '/app', platform: 'web' };
const WEB = { domain: 'real', base: '', platform: 'web' };
const ANDROID = { ...WEB, platform: 'android' };
const IOS = { ...WEB, platform: 'ios' };

async function compile(source: string, { domain, base, platform }: Build) {
  process.env = { ...env, NODE_ENV: 'production', EXPO_PUBLIC_DOMAIN: domain };
  const { transformer } = require('expo/metro-config').getDefaultConfig(ROOT);
  const result = await require('./transformer.js').transform(
    { ...transformer, publicPath: `${base}/assets` },
    ROOT,
    'core/example.ts',
    Buffer.from(source),
    { dev: false, minify: true, type: 'module', platform, customTransformOptions: { baseUrl: base } },
  );
  return /e\.a=([^;]+?)}?\);?$/.exec(result.output[0].data.code)?.[1];
}

test.each([
  ['a setting', 'process.env.EXPO_PUBLIC_DOMAIN', SANDBOX, WEB, ['"trial"', '"real"'], 0],
  ['the base path', 'process.env.EXPO_BASE_URL', SANDBOX, WEB, ['"/app"', '""'], 0],
  ['the platform', 'Platform.OS', ANDROID, IOS, ['"android"', '"ios"'], 2],
  ['nothing of a web build', '1+1', SANDBOX, WEB, ['2', '2'], 1],
  ['nothing of a phone', '1+2', ANDROID, IOS, ['3', '3'], 1],
])('a module that reads %s', async (_, value, one, other, expected, kept) => {
  const before = filesUnder(folder).length;
  const source = `export const a = ${value}`;
  expect([await compile(source, one), await compile(source, other)]).toEqual(expected);
  expect(filesUnder(folder)).toHaveLength(before + kept);
});
