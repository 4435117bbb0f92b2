import { PushMessageType, type PushSocketMessage } from '#/core/api/velpush/hub';
import { RobotChatNews } from '#/core/constants/events';
import { appEvents } from '#/core/events/appEvents';
import { VelPushSocketManager } from '#/core/hubs/VelPushSocketManager';
import { isRecord, parseJson } from '#/core/text/json';
import { unreadStore } from '#/core/unread/unreadStore';

let client: VelPushSocketManager | undefined;

function routeMessage(message: PushSocketMessage) {
  const content = parseJson(message.Content);

  if (message.Type === PushMessageType.GoodsConsultation) {
    if (!isRecord(content)) return;
    appEvents.emit(RobotChatNews, {
      content: {
        goodNum: String(content.goodNum ?? ''),
        Content: String(content.Content ?? ''),
        isUser: false,
      },
    });
  }
  void unreadStore.applyPush(content);
}

export function stopPushHub() {
  client?.stop();
  client = undefined;
}

/** Connects for the user who is logged in now, in place of any earlier client. */
export function velpushSocket() {
  stopPushHub();
  client = new VelPushSocketManager();
  client.freeMsg = routeMessage;
  void client.start();
}
