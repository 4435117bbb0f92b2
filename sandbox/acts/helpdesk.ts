/*
 * Plays the agent, the queue and the hub for customer service dialogs. Each dialog act names the
 * stages it suits, and `dialogField` offers just the dialogs in those stages. The chosen id
 * becomes a `ServiceDialog` before `run` is called, and the work itself is done by `helpdesk`. The
 * hub act stands apart: it has no dialog and sets a flag on `helpdesk`.
 */
import { ControlDialogType } from '#/core/api/consult/serviceChat';
import { act, choiceField, type Field } from '#/sandbox/acts/act';
import { refuse } from '#/sandbox/gateway/refusal';
import type { ServiceDialog } from '#/sandbox/world/helpdesk/record';
import type { World } from '#/sandbox/world/world';

const group = 'Customer service';

/** A field that names a service dialog. By default it is one that somebody has open. */
const dialogField = (...stages: ServiceDialog['stage'][]) =>
  ({
    label: 'Dialog',
    // Sorts by the number of connections, highest first, so a dialog with two comes before one
    // with none. `filter` has already made a new array, so the sort leaves the order of the stored
    // dialogs alone.
    options: ({ helpdesk }) =>
      helpdesk.dialogs
        .all()
        .filter(({ stage }) => stages.includes(stage))
        .sort(
          (one, other) =>
            helpdesk.dialogs.connectionsOf(other).length - helpdesk.dialogs.connectionsOf(one).length,
        )
        .map(({ id, customer, goodsNum }) => ({ value: id, label: `${customer.name} ${goodsNum}` })),
    // The stage is not checked again, so a dialog that has moved on since it was listed still
    // reaches `run`.
    find: (id, { helpdesk }) => helpdesk.dialogs.get(id) ?? refuse('There is no such dialog.'),
  }) satisfies Field;

/**
 * Builds an act whose one input is a dialog. `stages` limits what is offered, not what `run` may
 * receive.
 */
const dialogAct = (
  name: string,
  label: string,
  stages: ServiceDialog['stage'][],
  run: (dialog: ServiceDialog, world: World) => unknown,
) =>
  act({
    name,
    group,
    label,
    fields: { dialog: dialogField(...stages) },
    run: ({ dialog }, world) => run(dialog, world),
  });

export const helpdeskActs = [
  dialogAct('advance-service-queue', 'The queue moves on', ['queue'], (dialog, { helpdesk }) =>
    helpdesk.advance(dialog),
  ),
  act({
    name: 'answer-as-service',
    group,
    label: 'The agent writes',
    fields: {
      dialog: dialogField('agent'),
      text: { label: 'Text', initial: '好的，我帮您查一下，请稍等' },
    },
    run: ({ dialog, text }, { helpdesk }) => helpdesk.reply(dialog, text),
  }),
  dialogAct('read-as-service', 'The agent reads', ['agent'], (dialog, { helpdesk }) =>
    helpdesk.dialogs.markRead(dialog),
  ),
  dialogAct('ask-for-rating', 'The agent asks for a rating', ['agent'], (dialog, { helpdesk }) =>
    helpdesk.dialogs.tell(dialog, { DialogType: ControlDialogType.EvaluationRequest }),
  ),
  dialogAct('end-service-dialog', 'The dialog ends', ['robot', 'queue', 'agent'], (dialog, { helpdesk }) =>
    helpdesk.dialogs.end(dialog, '本次对话已结束，感谢您的咨询'),
  ),
  dialogAct(
    'restart-service-line',
    'The hub asks to connect anew',
    ['robot', 'queue', 'agent'],
    (dialog, world) => {
      // This act does not call `end` on the dialog. It only dismisses the connections, each with
      // "stopClient", and reports 0 if there are none.
      const open = world.helpdesk.dialogs.connectionsOf(dialog);
      for (const connection of open) connection.dismiss('stopClient');
      return `Connections closed: ${open.length}.`;
    },
  ),
  act({
    name: 'set-service-hub',
    group,
    label: 'Open or close the hub to new connections',
    fields: { state: choiceField('Hub', ['closed', 'open']) },
    run({ state }, { helpdesk }) {
      // The flag stays set until the act runs again with "open". Connections that exist already
      // are not touched here.
      helpdesk.isClosed = state === 'closed';
    },
  }),
];
