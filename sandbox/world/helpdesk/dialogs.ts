import {
  AgentDialogType,
  ControlDialogType,
  ServiceAppType,
  type ServiceChatMessage,
  ServiceContentType,
  ServiceSender,
  ServiceType,
} from '#/core/api/consult/serviceChat';
import type { Clock } from '#/sandbox/world/clock';
import type { Connections } from '#/sandbox/world/connections';
import type { Customer, ServiceDialog } from '#/sandbox/world/helpdesk/record';
import type { Ids } from '#/sandbox/world/ids';
import type { createPush } from '#/sandbox/world/push';

export const SERVICE_HUB = 'service';

const PAGE_SIZE = 20;

/** What the list of consultations shows for a message that is no text. */
const PREVIEWS: Partial<Record<ServiceContentType, string>> = {
  [ServiceContentType.Image]: '[图片]',
  [ServiceContentType.Video]: '[视频]',
  [ServiceContentType.TextWithImages]: '[图片]',
};

export const previewOf = (message: ServiceChatMessage | undefined) =>
  (message && PREVIEWS[message.ContentType]) ?? message?.Content ?? '';

/** The caller behind a customer's hub connections: the user, or else the visitor. */
export const callerOf = ({ id, userId }: Customer) => ({ id: userId ?? id });

/** The dialogs of customer service, and its side of their hub. */
export function createServiceDialogs(
  clock: Clock,
  ids: Ids,
  connections: Connections,
  push: ReturnType<typeof createPush>,
) {
  const dialogs: ServiceDialog[] = [];

  const complete = (dialog: ServiceDialog, message: Partial<ServiceChatMessage>): ServiceChatMessage => ({
    AppId: dialog.appId,
    AppType: ServiceAppType.Control,
    Content: '',
    ContentType: ServiceContentType.Text,
    AdditionContent: '',
    DialogId: dialog.id,
    DialogType: AgentDialogType.Message,
    ReceiveId: '',
    ServiceType: ServiceType.Robot,
    SenderId: '',
    SenderType: ServiceSender.Robot,
    SenderName: '系统消息',
    CreateTime: clock.stamp(),
    ...message,
  });

  const connectionsOf = (dialog: ServiceDialog) =>
    connections
      .of(SERVICE_HUB, callerOf(dialog.customer).id)
      .filter(({ query }) => query.dialogId === dialog.id);

  /** Sends a message without adding it to the history. */
  function tell(dialog: ServiceDialog, message: Partial<ServiceChatMessage>) {
    for (const connection of connectionsOf(dialog)) connection.send('message', complete(dialog, message));
  }

  /** Adds a message to the history without telling anybody. */
  function record(dialog: ServiceDialog, message: Partial<ServiceChatMessage>) {
    const stored = complete(dialog, {
      Readed: 0,
      ...message,
      SerialNumber: String(dialog.messages.length + 1),
    });
    dialog.messages.push(stored);
    dialog.lastActiveAt = stored.CreateTime;
    return stored;
  }

  return {
    tell,
    record,
    connectionsOf,
    get: (id: string | undefined) => dialogs.find((dialog) => dialog.id === id),
    /** The last active first. */
    all: () => dialogs.toReversed().sort((one, other) => other.lastActiveAt.localeCompare(one.lastActiveAt)),

    /** Returns the customer's open dialog about these goods, or opens one. Without `goodsNum` it is the general one. */
    open(customer: Customer, appId: string, goodsNum = ''): ServiceDialog {
      const held = dialogs.find(
        (dialog) =>
          dialog.customer.id === customer.id &&
          dialog.appId === appId &&
          dialog.goodsNum === goodsNum &&
          dialog.stage !== 'ended',
      );
      if (held) return held;
      const dialog: ServiceDialog = {
        id: `dialog-${ids.next('service dialog')}`,
        appId,
        goodsNum,
        customer,
        stage: 'robot',
        ahead: 0,
        messages: [],
        unread: 0,
        isListed: false,
        lastActiveAt: clock.stamp(),
      };
      dialogs.push(dialog);
      return dialog;
    },

    post(dialog: ServiceDialog, message: Partial<ServiceChatMessage>) {
      const stored = record(dialog, message);
      tell(dialog, stored);
      const { customer, goodsNum } = dialog;
      if (stored.SenderType !== ServiceSender.Agent) return;
      dialog.unread += 1;
      if (!goodsNum || !customer.userId) return;
      dialog.isListed = true;
      push.send(customer.userId, 11, { goodNum: goodsNum, Content: previewOf(stored) });
    },

    /** Sends the messages before a numbered one, or the latest, as one list. */
    sendHistory(dialog: ServiceDialog, before: string | undefined, size = PAGE_SIZE) {
      const end = before ? Number(before) - 1 : dialog.messages.length;
      const page = dialog.messages.slice(Math.max(0, end - size), end);
      tell(dialog, {
        AppType: ServiceAppType.Agent,
        DialogType: AgentDialogType.History,
        Content: JSON.stringify(page),
        SenderType: ServiceSender.User,
      });
    },

    /** The agent has read what the customer wrote. */
    markRead(dialog: ServiceDialog) {
      for (const message of dialog.messages)
        if (message.SenderType === ServiceSender.User) message.Readed = 1;
      tell(dialog, { AppType: ServiceAppType.Agent, DialogType: AgentDialogType.Read });
    },

    end(dialog: ServiceDialog, Content = '') {
      if (dialog.stage === 'ended') return;
      dialog.stage = 'ended';
      tell(dialog, { DialogType: ControlDialogType.Over, Content });
    },
  };
}
