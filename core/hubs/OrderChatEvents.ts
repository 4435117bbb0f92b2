import type { ChatMessage } from '#/core/api/imservice/chatMessage';
import type { BusinessNotice, ClosedChat, DialogEntry, ReadReceipt } from '#/core/api/imservice/hub';
import { ChatClient } from './ChatClient';
import { type Connection, closeConnection } from './connection';
import { type ConnectResult, toastConnectResult } from './connectResult';

type Slot<Payload = unknown> = (payload: Payload) => void;

const ignore = () => undefined;

/** The events of the IM hub, each with a handler. */
export abstract class OrderChatEvents extends ChatClient {
  // The owner can set these handlers at any time, so each is looked up when its event arrives.
  message: Slot<ChatMessage> = ignore;
  receiveMessage: Slot<ChatMessage> = ignore;
  freeMsg: Slot = ignore;
  freeMsgBusiness: Slot<BusinessNotice> = ignore;
  closeChat: Slot = ignore;
  receiveMsgRead: Slot<ReadReceipt> = ignore;
  inceptDialogList: Slot<DialogEntry> = ignore;
  stopClient: Slot = ignore;
  connectresult: Slot<ConnectResult> = ignore;
  closeChatBusiness: Slot<ClosedChat> = ignore;

  protected listenTo(connection: Connection, isListening: () => boolean) {
    // A connection that is closing can still deliver what was on its way.
    const on = <Payload>(event: string, handle: Slot<Payload>) =>
      connection.on(event, (payload) => {
        if (isListening()) handle(payload ?? {});
      });
    on<ChatMessage>('message', (message) => this.message(message));
    on<ChatMessage>('receiveMessage', (message) => this.receiveMessage(message));
    on('freeMsg', (notice) => this.freeMsg(notice));
    on<BusinessNotice>('freeMsgBusiness', (notice) => this.freeMsgBusiness(notice));
    on('closeChat', (notice) => this.closeChat(notice));
    on<ReadReceipt>('receiveMsgRead', (receipt) => this.receiveMsgRead(receipt));
    on<DialogEntry>('dialogListBusiness', (entry) => this.inceptDialogList(entry));
    on('stopClient', (notice) => this.stopClient(notice));
    on<ClosedChat>('closeChatBusiness', (closed) => this.closeChatBusiness(closed));
    on<ConnectResult>('connectresult', (result) => {
      toastConnectResult(result);
      this.connectresult(result);
    });
    // Stops SignalR's own reconnect: `OrderChatManager` opens a new connection, with tokens and a check sign.
    connection.onreconnecting(() => closeConnection(connection));
  }
}
