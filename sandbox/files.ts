import { readFile } from 'node:fs/promises';
import path from 'node:path';
import type { Context } from 'hono';
import { getMimeType } from 'hono/utils/mime';
import type { SandboxApp } from '#/sandbox/sandbox';

const DESK = path.join(__dirname, 'desk');
const APP_ICONS = path.join(__dirname, '../assets/app');

const NO_APP = `<!doctype html><meta charset="utf-8">
<p style="margin: 45vh 32px 0; font: 15px/1.6 system-ui; color: #666; text-align: center">
  The app runs in its own window, or on your phone. <code>npm start</code> shows it here.`;

/** Serves the desk at `/` and the web export at `/app/`. */
export function serveFiles(app: SandboxApp, webRoot: string | undefined) {
  app.get('/', (c) => send(c, DESK, 'index.html'));
  app.get('/favicon.png', (c) => send(c, APP_ICONS, 'favicon.png'));
  app.get('/desk/:file{.+}', (c) => send(c, DESK, c.req.param('file')));
  if (!webRoot) return void app.get('/app/', (c) => c.html(NO_APP));

  app.get('/app', (c) => c.redirect(`/app/${new URL(c.req.url).search}`));
  app.get('/app/', (c) => send(c, webRoot, 'index.html'));
  app.get('/app/:file{.+}', (c) => send(c, webRoot, c.req.param('file')));
}

async function send(c: Context, root: string, name: string) {
  const file = path.resolve(root, name);
  if (!file.startsWith(path.resolve(root) + path.sep)) return c.notFound();
  const bytes = await readFile(file).catch(() => undefined);
  if (!bytes) return c.notFound();

  const isNamedByContent = /[.-][0-9a-f]{32}[.@]/.test(name);
  return c.body(new Uint8Array(bytes), 200, {
    'content-type': getMimeType(file) ?? 'application/octet-stream',
    'cache-control': isNamedByContent ? 'max-age=31536000, immutable' : 'no-cache',
  });
}
