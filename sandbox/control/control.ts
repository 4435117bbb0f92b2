import { Hono } from 'hono';
import { toLocalAddress } from '#/core/api/sandboxHosts';
import { type Act, describeAct, perform } from '#/sandbox/acts/act';
import { definitionsIn } from '#/sandbox/definitions';
import { isRecord } from '#/sandbox/gateway/params';
import type { State } from '#/sandbox/state';

const acts = definitionsIn<Act>('acts', 'run');

/** How tests and the desk control the sandbox. An invalid request gets status 400 and `{ error }`. */
export function createControl(current: () => State, reset: () => void) {
  const control = new Hono<{ Bindings: { mainOrigin: string } }>();

  control.post('/reset', (c) => {
    reset();
    return c.json({});
  });
  control.get('/accounts', (c) => c.json(current().world.users.all()));
  control.get('/inbox', (c) => c.json(current().world.inbox.all()));
  control.get('/calls', (c) => c.json(current().calls));
  control.get('/acts', (c) => c.json(acts.map((act) => describeAct(act, current().world))));

  control.post('/override', async (c) => {
    current().overrides.add(await readFields(c.req.raw));
    return c.json({});
  });

  control.post('/session', async (c) => {
    const { account } = await readFields(c.req.raw);
    const { users, sessions } = current().world;
    return c.json(sessions.open(users.named(String(account))));
  });

  control.post('/act/:name', async (c) => {
    const input = await readFields(c.req.raw);
    const result = perform(acts, c.req.param('name'), input, current().world) ?? null;
    // If the result is a page's address, map it so that the caller can open the page.
    return c.json({ result: typeof result === 'string' ? toLocalAddress(result, c.env.mainOrigin) : result });
  });

  control.onError((error, c) => c.json({ error: error.message }, 400));
  return control;
}

async function readFields(request: Request) {
  const fields: unknown = JSON.parse((await request.text()) || '{}');
  if (!isRecord(fields)) throw new Error('The body must be a JSON object.');
  return fields;
}
