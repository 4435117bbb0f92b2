import { mkdirSync, readdirSync, writeFileSync } from 'node:fs';
import { basename, join } from 'node:path';

const STYLE = `
  body { margin: 32px; font: 14px system-ui, sans-serif; background: #f4f4f6; color: #222 }
  section { display: flex; flex-wrap: wrap; gap: 20px }
  figure { margin: 0; width: 240px; overflow-wrap: anywhere }
  img { width: 100%; border-radius: 14px; box-shadow: 0 2px 12px #0002 }`;

/** Puts the screenshots under `root`, which has a folder for each area, on one page. Returns the page's path. */
export function writeContactSheet(root: string) {
  mkdirSync(root, { recursive: true });
  const areas = readdirSync(root, { withFileTypes: true }).filter((entry) => entry.isDirectory());

  const sections = areas.map(({ name: area }) => {
    const figures = readdirSync(join(root, area)).map((file) => {
      const picture = `<a href="${area}/${file}"><img src="${area}/${file}" alt="" loading="lazy"></a>`;
      return `<figure>${picture}<figcaption>${basename(file, '.png')}</figcaption></figure>`;
    });
    return `<h2>${area}</h2><section>${figures.join('')}</section>`;
  });

  const sheet = join(root, 'index.html');
  const head = `<!doctype html><meta charset="utf-8"><title>Velmora tour</title><style>${STYLE}</style>`;
  writeFileSync(sheet, `${head}<h1>Velmora</h1>${sections.join('\n')}`);
  return sheet;
}
