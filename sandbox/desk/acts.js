import { control, element, reporting, startedApp } from './page.js';

/** What the person has entered and opened, kept across redraws. */
const entered = new Map();
const opened = new Map();

function fieldOf(act, { name, label, options, initial }) {
  const key = `${act.name}/${name}`;
  const choices = options?.map((option) => element('option', { value: option.value }, option.label));
  const input = choices ? element('select', { name }, ...choices) : element('input', { name });
  const kept = entered.get(key);
  const isStillOffered = !options || options.some(({ value }) => value === kept);
  input.value = kept !== undefined && isStillOffered ? kept : initial;
  input.oninput = () => entered.set(key, input.value);
  return element('label', { className: 'field' }, label, input);
}

/** Logs in as the account that has something to see there, and opens the screen. */
async function openScreen({ account, route, params }) {
  const app = startedApp();
  if (account) await app.signIn(account);
  // Go Home first: a screen that is already open would keep its first params.
  app.navigate('Home');
  app.navigate(route, params);
  return account ? `Opened for ${account}` : 'Opened';
}

function formOf(act) {
  const onsubmit = reporting(async ({ target }) => {
    const { result } = await control(`act/${act.name}`, Object.fromEntries(new FormData(target)));
    if (result?.opening) return openScreen(result.opening);
    if (result?.notification) globalThis.velmora.emit('SendRemoteNoti', result.notification);
    if (typeof result === 'string' && result.startsWith('http')) open(result);
    return typeof result === 'string' ? result : `${act.label}: done`;
  });
  const disabled = act.fields.some(({ options }) => options?.length === 0);
  const fields = act.fields.map((field) => fieldOf(act, field));
  return element(
    'form',
    { onsubmit },
    ...fields,
    element('button', { id: `act-${act.name}`, className: 'perform', disabled }, act.label),
  );
}

/** The acts that move a trade on come first, in an open group. */
const FIRST = 'Orders';

export function actGroups(acts) {
  const others = new Set(acts.map(({ group }) => group).sort());
  others.delete(FIRST);
  return [FIRST, ...others].map((group) =>
    element(
      'details',
      {
        open: opened.get(group) ?? group === FIRST,
        ontoggle: ({ target }) => opened.set(group, target.open),
      },
      element('summary', {}, group),
      ...acts.filter((act) => act.group === group).map(formOf),
    ),
  );
}
