import { copyable, element } from './page.js';

const WAYS = { sms: 'SMS', email: 'E-mail' };

export function inboxRows(messages) {
  if (messages.length === 0) {
    return [element('li', { className: 'message empty' }, 'Codes sent by SMS or e-mail arrive here.')];
  }
  return messages
    .toReversed()
    .map(({ to, way, code, sentAt, spent }) =>
      element(
        'li',
        { className: spent ? 'message spent' : 'message' },
        element(
          'div',
          {},
          element('h3', {}, to),
          element('p', {}, `${WAYS[way]} · ${sentAt.split(' ')[1]}`, spent && ' · used'),
        ),
        copyable(code, 'code'),
      ),
    );
}
