import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { Hono } from 'hono';
import { banner } from '#/sandbox/art/banner';
import { serviceGlyph, standardGlyph } from '#/sandbox/art/glyphs';
import { avatar, bankLogo, emoji, gameIcon, item, menuIcon } from '#/sandbox/art/icons';
import type { Recipe } from '#/sandbox/art/pictures';
import { screenshot, thumbnail } from '#/sandbox/art/screenshot';
import { backdrop, masthead, nameplate, type Sign, sign } from '#/sandbox/art/storefront';

const TINY = '<svg xmlns="http://www.w3.org/2000/svg" width="1" height="1"/>';
const SVG_HEADERS = { 'Content-Type': 'image/svg+xml', 'Cache-Control': 'max-age=3600' };

function draw(recipe: Recipe, isThumbnail: boolean) {
  switch (recipe[0]) {
    case 'gameIcon':
      return gameIcon(recipe[1], recipe[2]);
    case 'screenshot':
      return isThumbnail && recipe[2] === 0 ? thumbnail(recipe[1]) : screenshot(recipe[1], recipe[2]);
    case 'item':
      return item(recipe[1], recipe[2]);
    case 'avatar':
      return avatar(recipe[1]);
    case 'banner':
      return banner(recipe[1], recipe[2], recipe[3], Number(recipe[4]), Number(recipe[5]));
    case 'menuIcon':
      return menuIcon(recipe[1], recipe[2]);
    case 'sign':
      return sign(recipe[1] as Sign);
    case 'backdrop':
      return backdrop();
    case 'masthead':
      return masthead();
    case 'nameplate':
      return nameplate(recipe[1], recipe[2]);
    case 'bankLogo':
      return bankLogo(recipe[1], recipe[2]);
    case 'emoji':
      return emoji(recipe[2]);
  }
}

function drawFile(file: string): string | undefined {
  if (file.startsWith('tiny.')) return TINY;
  try {
    // The suffix ("svg_watermark110a110") asks for a size. A vector fits any, but the smallest gets a simpler drawing.
    return draw(
      JSON.parse(Buffer.from(file.split('.')[0] ?? '', 'hex').toString()),
      file.includes('110a110'),
    );
  } catch {
    return undefined;
  }
}

/** Serves the addresses that `pictures` gives out. */
export const art = new Hono()
  .get('/art/clip.mp4', (context) => {
    const wantsPoster = context.req.query('x-oss-process')?.startsWith('video/snapshot');
    if (wantsPoster) return context.body(screenshot('clip', 0), 200, SVG_HEADERS);
    const clip = new Uint8Array(readFileSync(join(__dirname, 'clip.mp4')));
    return context.body(clip, 200, { 'Content-Type': 'video/mp4' });
  })
  .get('/newfile/consult/imgaudio/images/emoji/:file', (context) =>
    context.body(emoji(standardGlyph(context.req.param('file'))), 200, SVG_HEADERS),
  )
  .get('/newfile/kf_emoji/images/manage/:file', (context) =>
    context.body(emoji(serviceGlyph(context.req.param('file'))), 200, SVG_HEADERS),
  )
  .get('/art/:file', (context) => {
    const picture = drawFile(context.req.param('file'));
    return picture ? context.body(picture, 200, SVG_HEADERS) : context.notFound();
  });
