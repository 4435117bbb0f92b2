/*
 * Shows a slider puzzle and reports its outcome to the app as JSON text. The card stays hidden
 * until the host calls `loadCodeView`, directly or through a posted message, with both arguments.
 * The slider and the button that skips the puzzle both end in a POST to the page's own address,
 * and the script relays that answer unchanged. `ret` tells the outcomes apart: 0 for solved, 1 for
 * missing arguments, 2 for leaving.
 */
import { html } from 'hono/html';
import { site } from '#/sandbox/pages/site';
import { standIn } from '#/sandbox/pages/standIn';

const PATH = '/default/txcode2.html';
/** The position of the gap, in the picture's units, which are also the slider's. */
const GAP = 168;
/**
 * A square from 8 to 48 across and 52 to 92 down, with a knob on top and a notch in its right
 * side. At the slider's maximum of 224 its right edge is at 272, still inside the 280 wide
 * picture.
 */
const PIECE = 'M8 52h13a8 8 0 1 1 14 0h13v13a8 8 0 1 0 0 14v13H8z';

/**
 * The piece holds a copy of the view shifted left by `GAP`. Moving the piece right by 168 cancels
 * the shift, so its picture then matches the surroundings.
 */
const body = html`
  <div class="card" hidden>
    <header><h2>安全验证</h2><button id="close" aria-label="关闭">×</button></header>
    <svg viewBox="0 0 280 140" aria-hidden="true">
      <defs>
        <linearGradient id="sky" x2="0" y2="1"><stop stop-color="#5b6ee1" /><stop offset="1" stop-color="#ffc48a" /></linearGradient>
        <g id="view">
          <rect width="280" height="140" fill="url(#sky)" />
          <circle cx="204" cy="66" r="22" fill="#fff3cf" />
          <path d="M0 104 54 50l44 46 38-30 46 36 40-26 58 34v30H0z" fill="#5a4b9c" />
          <path d="M0 126 70 92l62 30 66-22 82 28v12H0z" fill="#312a63" />
        </g>
        <clipPath id="cut"><path d="${PIECE}" /></clipPath>
      </defs>
      <use href="#view" />
      <path d="${PIECE}" transform="translate(${GAP})" fill="#0008" stroke="#fff8" />
      <g id="piece">
        <g clip-path="url(#cut)"><use href="#view" x="-${GAP}" /></g>
        <path d="${PIECE}" fill="none" stroke="#fff" stroke-width="1.5" />
      </g>
    </svg>
    <input type="range" min="0" max="224" value="0" aria-label="拖动滑块完成拼图" />
    <p class="muted">拖动滑块完成拼图，或</p>
    <button id="solve" class="secondary">直接通过</button>
  </div>
`;

/**
 * A release within 6 units of the gap counts, so 162 to 174 solve the puzzle and 161 sends the
 * slider back to 0. Setting the value from code fires no input event, so `draw` is called by hand.
 */
const script = `
  const $ = (selector) => document.querySelector(selector);
  const slider = $('input');
  const answer = (text) => window.ReactNativeWebView ? ReactNativeWebView.postMessage(text) : parent.postMessage(text, '*');
  const solve = async () => answer(await (await fetch(location.href, { method: 'POST' })).text());
  const leave = () => answer(JSON.stringify({ ret: 2 }));
  const draw = () => $('#piece').setAttribute('transform', 'translate(' + slider.value + ')');

  function loadCodeView(appId, aidEncrypted) {
    if (appId && aidEncrypted) $('.card').hidden = false;
    else answer(JSON.stringify({ ret: 1 }));
  }

  // The web build cannot call into a frame, so it posts the call.
  addEventListener('message', ({ source, data: text }) => {
    const { call, args } = source === parent ? JSON.parse(text) : {};
    if (call === 'loadCodeView') loadCodeView(...args);
  });
  addEventListener('keydown', ({ key }) => key === 'Escape' && leave());
  $('#close').onclick = leave;
  $('#solve').onclick = solve;
  slider.oninput = draw;
  slider.onchange = () => {
    if (Math.abs(slider.value - data.gap) <= 6) return solve();
    slider.value = 0;
    draw();
  };
`;

/**
 * If picture and slider are both 280px wide, the 56px thumb has 224px of travel, which equals the
 * slider's `max`, and the thumb keeps pace with the piece.
 */
const style = `
  body { display: flex; flex-direction: column; height: 100vh; background: #0007; }
  main { width: 100%; max-width: 344px; margin: auto; }
  header { display: flex; align-items: center; justify-content: space-between; margin-bottom: 10px; }
  h2, p { margin: 0; text-align: center; }
  svg { display: block; border-radius: 8px; }
  #close { width: 28px; margin: 0; padding: 0; border: 0; background: none; color: #999; font: 26px/1 system-ui; }
  #solve { margin-top: 8px; padding: 6px; font-size: 14px; font-weight: 400; }
  input { appearance: none; height: 12px; margin: 26px 0 20px; padding: 0; border: 0; background: #eceef2; }
  input::-webkit-slider-thumb { appearance: none; width: 56px; height: 34px; border-radius: 17px; background: #f57b1b;
    box-shadow: 0 3px 10px #f57b1b66; cursor: grab; }
`;

export const captchaPage = site('user', (app) => {
  app.get(PATH, (c) => c.html(standIn({ title: '安全验证', body, script, style, data: { gap: GAP } })));
  app.post(PATH, (c) => c.json({ ret: 0, ...c.env.world.captchas.issue() }));
});
