import { ControlDialogType, ServiceSender, ServiceType } from '#/core/api/consult/serviceChat';
import type { BusinessTypeOption } from '#/core/api/consult/serviceDialog';
import { refuse } from '#/sandbox/gateway/refusal';
import type { Clock } from '#/sandbox/world/clock';
import type { Connections } from '#/sandbox/world/connections';
import { createCustomers } from '#/sandbox/world/helpdesk/customers';
import { createServiceDialogs } from '#/sandbox/world/helpdesk/dialogs';
import { ServiceApp, type ServiceDialog } from '#/sandbox/world/helpdesk/record';
import { welcome } from '#/sandbox/world/helpdesk/robot';
import { AGENT, AGENT_CARD, ROBOT_CARD } from '#/sandbox/world/helpdesk/staff';
import type { Ids } from '#/sandbox/world/ids';
import type { createPush } from '#/sandbox/world/push';

/** The agents for this topic are off duty. */
const CLOSED_BUSINESS = 'business-4';

/** The topics that the general chat offers. In a chat about goods, an agent answers without one. */
const BUSINESS_TYPES: BusinessTypeOption[] = [
  { Id: 'business-1', BusinessName: '订单与发货' },
  { Id: 'business-2', BusinessName: '账号与安全' },
  { Id: 'business-3', BusinessName: '支付与提现' },
  { Id: CLOSED_BUSINESS, BusinessName: '投诉与建议' },
];

const PEOPLE_AHEAD = 2;

/** Customer service: who its customers are, their dialogs, and how one gets from the robot to a person. */
export function createHelpdesk(
  clock: Clock,
  ids: Ids,
  connections: Connections,
  push: ReturnType<typeof createPush>,
) {
  const customers = createCustomers(ids);
  const dialogs = createServiceDialogs(clock, ids, connections, push);

  function introduce(dialog: ServiceDialog) {
    const isPerson = dialog.stage === 'agent';
    dialogs.tell(dialog, {
      DialogType: ControlDialogType.AgentInfo,
      ServiceType: isPerson ? ServiceType.Agent : ServiceType.Robot,
      AdditionContent: JSON.stringify(isPerson ? AGENT_CARD : ROBOT_CARD),
    });
  }

  const tellQueue = (dialog: ServiceDialog) =>
    dialogs.tell(dialog, {
      DialogType: ControlDialogType.Queue,
      AdditionContent: JSON.stringify({ number: dialog.ahead }),
    });

  /** Moves a waiting customer up by one place, and finally to an agent. */
  function advance(dialog: ServiceDialog) {
    if (dialog.stage !== 'queue') return;
    dialog.ahead -= 1;
    if (dialog.ahead > 0) return tellQueue(dialog);
    dialog.stage = 'agent';
    introduce(dialog);
    dialogs.post(dialog, { ...AGENT, Content: '您好，我是客服小岚，很高兴为您服务，请问有什么可以帮您？' });
  }

  return {
    customers,
    dialogs,
    advance,
    /** While set, the hub refuses every new connection. */
    isClosed: false,

    /** The dialog, provided that it is this customer's. */
    dialogOf(customerId: string | undefined, dialogId: string | undefined) {
      const dialog = dialogs.get(dialogId);
      return dialog?.customer.id === customerId ? dialog : undefined;
    },

    businessTypes: (appId: string) => (appId === ServiceApp.General ? BUSINESS_TYPES : []),

    /** Call when the customer opens the chat, or asks for its latest messages. */
    join(dialog: ServiceDialog) {
      if (dialog.messages.length === 0) dialogs.record(dialog, welcome(dialog));
      dialogs.sendHistory(dialog, undefined);
      introduce(dialog);
      if (dialog.stage === 'queue') tellQueue(dialog);
      if (dialog.stage === 'ended') dialogs.tell(dialog, { DialogType: ControlDialogType.Over });
    },

    transfer(dialog: ServiceDialog, business: string | undefined) {
      if (business === CLOSED_BUSINESS) return refuse('该业务的客服已下班，请在 9:00 至 24:00 联系');
      if (dialog.stage === 'ended') return refuse('对话已结束');
      if (dialog.stage !== 'robot') return undefined;
      dialog.stage = 'queue';
      dialog.ahead = dialog.goodsNum ? 1 : PEOPLE_AHEAD;
      if (dialog.goodsNum) advance(dialog);
      else tellQueue(dialog);
      return undefined;
    },

    /** Sends an agent's message. By then, what the customer has written counts as read. */
    reply(dialog: ServiceDialog, Content: string) {
      if (dialog.messages.some(({ SenderType }) => SenderType === ServiceSender.User))
        dialogs.markRead(dialog);
      dialogs.post(dialog, { ...AGENT, Content });
    },
  };
}

export type Helpdesk = ReturnType<typeof createHelpdesk>;
