/*
 * Serves customer service chat through a single method, `SendMsg`. It finds the dialog, checks
 * that it belongs to the caller, and picks a handler by the message's two type numbers. Handlers
 * act on the helpdesk and return nothing; what the customer sees comes from the dialogs' own
 * posts. An error thrown here reaches the client as the error of its invocation.
 */
import {
  AgentDialogType,
  ControlDialogType,
  type OutgoingServiceMessage,
  RobotDialogType,
  ServiceAppType,
  ServiceContentType,
  ServiceSender,
} from '#/core/api/consult/serviceChat';
import type { Hub } from '#/sandbox/hubs/hub';
import { callerOf, SERVICE_HUB } from '#/sandbox/world/helpdesk/dialogs';
import type { Helpdesk } from '#/sandbox/world/helpdesk/helpdesk';
import type { ServiceDialog } from '#/sandbox/world/helpdesk/record';
import { answerTo, tipsFor } from '#/sandbox/world/helpdesk/robot';

type Handler = (desk: Helpdesk, dialog: ServiceDialog, message: OutgoingServiceMessage) => void;

/** The hub sends a customer's own words back, since the app shows only what it receives. */
const take: Handler = ({ dialogs }, dialog, { SerialNumber, ReceiveId, ...message }) => {
  // An ended dialog takes no more messages. Below, `SenderType` and `DialogId` come after the
  // spread, so they replace whatever the client sent in those fields.
  if (dialog.stage === 'ended') throw new Error('The dialog has ended.');
  dialogs.post(dialog, { ...message, SenderType: ServiceSender.User, DialogId: dialog.id });
};

const ask: Handler = (desk, dialog, message) => {
  // The customer's words are posted first, so the robot's reply follows them; if the dialog has
  // ended, this throws and no reply is made.
  take(desk, dialog, message);
  const { Content, ContentType } = message;
  if (ContentType !== ServiceContentType.Text) return;
  // Text that contains 人工 gets the list of problem types instead of a robot answer.
  if (Content.includes('人工')) desk.dialogs.tell(dialog, { DialogType: ControlDialogType.ProblemTypes });
  else desk.dialogs.post(dialog, answerTo(Content, dialog));
};

/**
 * Keyed by `AppType`, then by `DialogType`, because the second number only has meaning within the
 * first. A pair without an entry makes `SendMsg` throw.
 */
const HANDLERS: Record<number, Record<number, Handler>> = {
  [ServiceAppType.Agent]: {
    [AgentDialogType.Message]: take,
    // With a serial number this sends history relative to it; without one, it joins the dialog.
    [AgentDialogType.History]: (desk, dialog, { SerialNumber }) =>
      SerialNumber ? desk.dialogs.sendHistory(dialog, SerialNumber) : desk.join(dialog),
    [AgentDialogType.Read]: (_desk, dialog) => {
      dialog.unread = 0;
    },
  },
  [ServiceAppType.Robot]: {
    [RobotDialogType.Message]: ask,
    [RobotDialogType.SmartTips]: ({ dialogs }, dialog, { Content }) => dialogs.tell(dialog, tipsFor(Content)),
    // Accepted without effect. Without these entries the client's feedback would be answered with
    // an error.
    [RobotDialogType.Resolved]: () => undefined,
    [RobotDialogType.Unresolved]: () => undefined,
  },
  [ServiceAppType.Control]: {
    [ControlDialogType.Over]: ({ dialogs }, dialog) => dialogs.end(dialog),
  },
};

export const serviceHub: Hub = {
  name: SERVICE_HUB,
  host: 'consult',
  path: '/corsnew',

  /** Visitors may talk to customer service too. */
  admit({ dialogId, senderId }, { helpdesk }) {
    // The dialog must exist, its customer must match `senderId`, and the helpdesk must be open.
    const customer = helpdesk.dialogs.get(dialogId)?.customer;
    return customer && customer.id === senderId && !helpdesk.isClosed ? callerOf(customer) : undefined;
  },

  methods: {
    SendMsg({ world: { helpdesk }, user }, message: OutgoingServiceMessage) {
      const dialog = helpdesk.dialogs.get(message.DialogId);
      // The message names its own dialog, which need not be the one the connection was admitted
      // with, so ownership is checked for each message. Ids are compared because the caller is
      // derived from the customer.
      if (!dialog || callerOf(dialog.customer).id !== user.id) throw new Error('There is no such dialog.');
      const handle = HANDLERS[message.AppType]?.[message.DialogType];
      if (!handle) throw new Error('The hub does not know this kind of message.');
      handle(helpdesk, dialog, message);
    },
  },
};
