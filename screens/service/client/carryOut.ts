import { userMessageApi } from '#/core/api/consult/userMessage';
import { RobotChatAppID } from '#/core/constants/settings';
import { call } from '#/core/request/call';
import { chatKeyOf, forgetAgent, rememberAgent } from './agents';
import type { RobotChatHelper } from './RobotChatHelper';
import type { Effect } from './state';

/** What only the screen can do. */
interface Screen {
  scrollToEnd(): void;
  chooseProblemType(): void;
  /** Tells the agent that the user has read all messages up to this one. Waits until the chat is in front. */
  markRead(serialNumber: string, agentId: string): void;
}

function closeDialog(client: RobotChatHelper) {
  const { CustomerId, DialogId, CustomerName } = client.session ?? {};
  void call(userMessageApi.dialogOver, {
    // The service wants this id in chats about goods, too.
    appid: RobotChatAppID,
    customerId: CustomerId,
    dialogId: DialogId,
    customerName: CustomerName,
  });
  void client.sendDialogOver();
  void forgetAgent(chatKeyOf(client.goodsNum));
  client.stopOnly();
}

/** Carries out the effects of a message that this client has received, in order. */
export function carryOut(effects: readonly Effect[], client: RobotChatHelper, screen: Screen) {
  for (const effect of effects) {
    if (effect.kind === 'markRead') screen.markRead(effect.serialNumber, effect.agentId);
    else if (effect.kind === 'rememberAgent') void rememberAgent(chatKeyOf(client.goodsNum), effect.info);
    else if (effect.kind === 'takeOverDialog') client.takeOverDialog(effect.dialogId);
    else if (effect.kind === 'closeDialog') closeDialog(client);
    else screen[effect.kind]();
  }
}
