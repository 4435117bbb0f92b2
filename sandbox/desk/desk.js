import { accountRows } from './accounts.js';
import { actGroups } from './acts.js';
import { inboxRows } from './inbox.js';
import { control, reporting, startedApp, tell } from './page.js';

const REFRESH_MS = 1000;

const byId = (id) => document.getElementById(id);
const app = byId('app');

// So that the app can be steered from this page's console too.
Object.defineProperty(globalThis, 'velmora', { get: () => app.contentWindow.velmora });

function startApp() {
  const os = byId('pose').querySelector(':checked').value;
  app.src = os ? `/app/?os=${os}` : '/app/';
  byId('alone').href = app.src;
}

/** Redraws the element with the id `name` whenever the control surface's list of that name changes. */
function follow(name, draw) {
  const target = byId(name);
  let drawn;
  async function refresh() {
    try {
      const list = await control(name);
      const isBeingFilledIn = target.querySelector('input:focus, select:focus') && document.hasFocus();
      if (JSON.stringify(list) === drawn || isBeingFilledIn) return;
      drawn = JSON.stringify(list);
      const focused = target.querySelector(':focus');
      target.replaceChildren(...draw(list));
      if (focused?.id) byId(focused.id)?.focus();
    } catch {
      tell('The sandbox does not answer. Is it still running?', true);
    } finally {
      setTimeout(refresh, REFRESH_MS);
    }
  }
  refresh();
}

byId('pose').onchange = startApp;
byId('restart').onclick = startApp;
byId('reset').onclick = reporting(async () => {
  await control('reset', {});
  await control('act/pop-up-advert', {});
  // The app shares this origin, so this forgets its session and caches too.
  localStorage.clear();
  sessionStorage.clear();
  startApp();
  return 'Everything is back at its start';
});

startApp();
follow('accounts', (accounts) => accountRows(accounts, (handle) => startedApp().signIn(handle)));
follow('inbox', inboxRows);
follow('acts', actGroups);
