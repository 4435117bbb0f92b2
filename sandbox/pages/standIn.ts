import { html, raw } from 'hono/html';

type Markup = ReturnType<typeof html>;

interface Page {
  title: string;
  /** Made with the `html` tag, which escapes what is put into it. */
  body: Markup;
  /** Values for the script, which reads them as `data`. */
  data?: unknown;
  script?: string;
  style?: string;
}

const STYLE = `
  * { box-sizing: border-box; }
  body { margin: 0; background: #f5f5f5; color: #111; font: 15px/1.6 system-ui, "Noto Sans CJK SC", sans-serif; }
  main { max-width: 480px; margin: 0 auto; padding: 16px; }
  h1 { margin: 8px 0 12px; font-size: 20px; }
  h2 { margin: 0 0 8px; font-size: 16px; }
  a { color: #2a82e4; text-decoration: none; }
  input { width: 100%; padding: 11px 12px; border: 1px solid #d6d6d6; border-radius: 8px; font: inherit; }
  button, .button { display: block; width: 100%; margin-top: 12px; padding: 10px; border: 1px solid #f57b1b;
    border-radius: 24px; background: #f57b1b; color: #fff; font: inherit; font-weight: 600; text-align: center;
    cursor: pointer; }
  .secondary { border-color: #d6d6d6; background: #fff; color: #333; }
  .card { margin-bottom: 12px; padding: 16px; border-radius: 12px; background: #fff; }
  .muted { color: #777; font-size: 13px; }
  .stand-in { padding: 6px 12px; background: #fff4e0; color: #8a5200; font-size: 12px; text-align: center; }
`;

/** The frame of every outside page. It has a common look, and a band that says that the page is not the real one. */
export function standIn({ title, body, data = null, script = '', style = '' }: Page) {
  const json = JSON.stringify(data).replaceAll('<', '\\u003c');
  return html`<!doctype html>
    <html lang="zh-CN">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width, initial-scale=1" />
        <link rel="icon" href="data:," />
        <title>${title}</title>
        <style>${raw(STYLE + style)}</style>
      </head>
      <body>
        <div class="stand-in" role="note">沙盒替身页面 · 不涉及真实账户与资金</div>
        <main>${body}</main>
        <script>const data = ${raw(json)};${raw(script)}</script>
      </body>
    </html>`;
}
