import type { Context } from 'hono';
import { art } from '#/sandbox/art/routes';
import { screenshot } from '#/sandbox/art/screenshot';
import { site } from '#/sandbox/pages/site';

/** Anything else is served as plain bytes: an uploaded page must not run on the app's origin. */
const MEDIA_TYPES: Record<string, string> = {
  gif: 'image/gif',
  heic: 'image/heic',
  jpeg: 'image/jpeg',
  jpg: 'image/jpeg',
  png: 'image/png',
  webp: 'image/webp',
  mov: 'video/quicktime',
  mp4: 'video/mp4',
};

const drawn = (c: Context, seed: string) =>
  c.body(screenshot(seed, 0), 200, { 'content-type': 'image/svg+xml' });

export const pictureHost = site('img', (app) => {
  app.route('/', art);

  app.get('/uploads/:file', (c) => {
    const { uploads } = c.env.world;
    // What follows the id is the extension and, from some screens, a size or watermark suffix.
    const file = uploads.get(c.req.param('file').replace(/\W.*/, ''));
    if (!file) return c.notFound();

    const { Expires = '', Signature, 'x-oss-process': processing } = c.req.query();
    if (Signature !== undefined && !uploads.isSignatureGood(file, Expires, Signature.replace(/[?_].*/, ''))) {
      return c.text('The signature is wrong or has expired.', 403);
    }
    if (processing?.startsWith('video/snapshot')) return drawn(c, file.id);
    const type = MEDIA_TYPES[file.extension] ?? 'application/octet-stream';
    return c.body(new Uint8Array(file.bytes), 200, { 'content-type': type });
  });
});

/** A picture that only the order service's child token opens. */
export const guardedPicture = site('order', (app) => {
  app.get('/pictures/guarded.svg', (c) =>
    c.env.world.sessions.userOf(c.req.header('authorization'), 'order')
      ? drawn(c, 'guarded')
      : c.text('This picture needs a token.', 401),
  );
});

/** The outside customer-service system. Its picture addresses have no file extension. */
export const messageDetails = site('talk', (app) => {
  app.get('/Api/Customer/MessageDetails', (c) => drawn(c, c.req.query('id') ?? ''));
});
