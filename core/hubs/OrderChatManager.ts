import { chatApi } from '#/core/api/imservice/chat';
import {
  type ChatContentType,
  type ChatMessage,
  ChatMessageType,
  type OutgoingChatMessage,
} from '#/core/api/imservice/chatMessage';
import {
  type BusinessNotice,
  type ClosedChat,
  type DialogEntry,
  type ReadReceipt,
  STALE_SIGN,
} from '#/core/api/imservice/hub';
import { userTokenApi } from '#/core/api/newuser/userToken';
import { BeforeSaleBusinessID } from '#/core/constants/settings';
import { call } from '#/core/request/call';
import { isRecord, textOf } from '#/core/text/json';
import { type Connection, closeConnection, isConnected } from './connection';
import { type ConnectResult, toastConnectResult } from './connectResult';
import { followAppState } from './followAppState';
import { connectToImHub, type ImTokens } from './imConnection';
import { type Delivery, Outbox } from './outbox';

type Slot<Payload = unknown> = (payload: Payload) => void;

/** How often one message may be refused for its sign before it is given up. */
const MAX_STALE_SIGNS = 3;

const ignore = () => undefined;

/** The client of the IM hub. Each screen that talks to the hub makes its own, and stops it when it goes. */
export class OrderChatManager {
  // The owner fills these; each is looked up when its event arrives.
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

  /** Runs when a send has brought the connection back. What was said meanwhile has not been delivered. */
  resumed: () => void = ignore;

  /** Set before `start`: every start then asks for the pre-sale conversations. */
  isPreSale = false;
  /** Set by an owner that keeps trying: a token that still does not come is no news. */
  isSilent = false;

  private userToken: string | undefined;
  private chatToken: string | undefined;
  private userCheckSign: string | undefined;
  private connection: Connection | undefined;
  private startComplete: (() => void) | undefined;
  private phase: 'new' | 'starting' | 'started' | 'paused' | 'finished' = 'new';
  /** Counts starts and stops, so that a start which was overtaken while it waited can tell. */
  private turn = 0;
  private readonly outbox = new Outbox();
  /** The message that is on its way. */
  private sending: Promise<unknown> | undefined;

  private readonly listener = followAppState({
    onBackground: () => this.stopOnly(),
    onForeground: () => {
      const isDown = this.phase === 'paused' || (this.connection && !this.isConnected);
      if (isDown) void this.restart(this.startComplete);
    },
    onSignOut: () => {
      this.userToken = undefined;
      this.chatToken = undefined;
      closeConnection(this.connection);
      this.stopOnly();
      this.outbox.giveUp();
    },
    onLogin: () => {
      if (this.phase !== 'new' && !this.isConnected) void this.restart(this.startComplete);
    },
  });

  /** `connect` builds a connection without starting it. */
  constructor(private readonly connect: (tokens: ImTokens) => Promise<Connection> = connectToImHub) {}

  get isConnected() {
    return isConnected(this.connection);
  }

  /** The connection has dropped, and waits for a message to send or for the app's next return. */
  get isCutOff() {
    return this.phase === 'started' && !this.isConnected;
  }

  /**
   * `startComplete` runs once the hub has answered, and again after every return to the foreground.
   * Resolves with false when this start failed, which is not shown.
   */
  start(startComplete?: () => void) {
    this.startComplete = startComplete;
    return this.restart(startComplete);
  }

  /** Ends the client for good. */
  stop() {
    this.phase = 'finished';
    this.listener();
    this.disconnect();
    this.outbox.giveUp();
  }

  /** Disconnects until the app next comes to the foreground, or a message is sent. */
  stopOnly() {
    if (this.phase === 'new' || this.phase === 'finished') return;
    this.phase = 'paused';
    this.disconnect();
  }

  generateMessage(
    ContentType: ChatContentType,
    MsgContent: string,
    GroupId: string,
    SenderMark: string,
    ReceiveMark: string,
    BusinessId?: string,
  ): OutgoingChatMessage {
    const Content = JSON.stringify({ Type: ChatMessageType.User, MsgContent, ContentType });
    const SenderCheckSign = this.userCheckSign;
    return { Content, GroupId, SenderMark, SenderCheckSign, ReceiveMark, needSave: 'false', BusinessId };
  }

  /**
   * Messages go out in order, after a restart if need be. Tells within ten seconds whether this one did. One that
   * did not is never sent again, as it may have arrived all the same.
   */
  async sendMsg(message: OutgoingChatMessage): Promise<Delivery> {
    if (this.phase === 'new') return { isSent: false };
    const sending = this.outbox.add(message);
    void this.flush();
    return sending;
  }

  chatMsgReadBusiness(groupId: string, ownMark: string, otherMark: string, businessId: string) {
    this.notify('chatMsgReadBusiness', groupId, ownMark, this.userCheckSign, otherMark, businessId);
  }

  joinDialogGroupByBusinessId(ownMark: string, groupId: string, businessId: string) {
    this.notify('joinDialogGroupByBusinessId', this.userCheckSign, ownMark, groupId, businessId);
  }

  joinDialogGroup(ownMark: string, groupId: string) {
    this.notify('joinDialogGroup', this.userCheckSign, ownMark, groupId);
  }

  async getUserToken(): Promise<string | undefined> {
    if (!this.userToken) {
      const answer = await call(userTokenApi.userToken, undefined, { isSilent: this.isSilent });
      if (answer.ok) this.userToken = answer.data?.UserToken;
    }
    return this.userToken;
  }

  private async getChatToken(): Promise<string | undefined> {
    if (!this.chatToken) {
      const answer = await call(chatApi.chatToken, undefined, { isSilent: this.isSilent });
      if (answer.ok) this.chatToken = answer.data?.ChatToken;
    }
    return this.chatToken;
  }

  private notify(method: string, ...args: unknown[]) {
    this.connection?.invoke(method, ...args).catch(ignore);
  }

  /** What was sent just before the user left is still delivered. */
  private disconnect() {
    const { connection } = this;
    if (this.sending) void this.sending.then(() => closeConnection(connection));
    else closeConnection(connection);
    return ++this.turn;
  }

  private async restart(onSigned?: () => void) {
    if (this.phase === 'finished') return false;
    const turn = this.disconnect();
    const isCurrent = () => turn === this.turn;
    this.phase = 'starting';

    const sign = await this.open(isCurrent, onSigned).catch(ignore);
    // Whatever overtook this start answers for the outbox now.
    if (!isCurrent()) return true;
    this.phase = 'started';
    if (sign) void this.flush();
    else this.outbox.giveUp();
    return sign !== undefined;
  }

  /** Gives the new sign, which may be empty; nothing when the hub was not reached. */
  private async open(isCurrent: () => boolean, onSigned?: () => void) {
    const [userToken, chatToken] = await Promise.all([this.getUserToken(), this.getChatToken()]);
    if (!userToken || !chatToken || !isCurrent()) return undefined;
    const connection = await this.connect({ userToken, chatToken });
    if (!isCurrent()) return undefined;

    this.connection = connection;
    this.listenTo(connection);
    await connection.start();
    const sign = String((await connection.invoke('getUserCheckSign', userToken)) ?? '');
    if (!isCurrent()) return undefined;

    if (sign) this.userCheckSign = sign;
    onSigned?.();
    if (sign && this.isPreSale) {
      await connection.invoke('getHaveDialogGroupsByBusinessId', sign, BeforeSaleBusinessID, -1);
    }
    return sign;
  }

  private listenTo(connection: Connection) {
    // A connection that is closing can still deliver what was on its way.
    const on = <Payload>(event: string, handle: Slot<Payload>) =>
      connection.on(event, (payload) => {
        if (this.phase !== 'finished') handle(payload ?? {});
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
    // A dropped connection stays down until the next send or return to the foreground.
    connection.onreconnecting(() => closeConnection(connection));
  }

  /** Sends one message at a time, so that one which must go again keeps its place. */
  private async flush(): Promise<void> {
    if (this.phase === 'finished') return this.outbox.giveUp();
    if (this.sending || this.phase === 'starting' || this.outbox.isEmpty) return;
    if (this.phase === 'paused' || !this.isConnected) return void this.restart(this.resumed);

    const next = this.outbox.take();
    if (!next) return;
    const { turn } = this;
    const answer = Promise.race([this.invokeSend(next.message), next.delivery]);
    this.sending = answer;
    const { isSent, refusal } = await answer;
    this.sending = undefined;

    const goesAgain = refusal === STALE_SIGN && next.staleSigns < MAX_STALE_SIGNS;
    next.staleSigns += 1;
    if (goesAgain) this.outbox.putBack(next);
    // The user can do nothing about a sign.
    else next.settle(refusal === STALE_SIGN ? { isSent } : { isSent, refusal });
    // A line that has failed once is not trusted again, and a new one shows what has arrived.
    const hasFailed = !isSent && refusal === undefined;
    if ((goesAgain || hasFailed) && turn === this.turn) return void this.restart(this.resumed);
    return this.flush();
  }

  private async invokeSend(message: OutgoingChatMessage): Promise<Delivery> {
    try {
      const answer = await this.connection?.invoke('sendMsg', {
        ...message,
        SenderCheckSign: this.userCheckSign,
      });
      const { ResultCode, ResultMsg } = isRecord(answer) ? answer : {};
      const isRefused = ResultMsg === STALE_SIGN || Number(ResultCode ?? 0) !== 0;
      return isRefused ? { isSent: false, refusal: textOf(ResultMsg) } : { isSent: true };
    } catch {
      return { isSent: false };
    }
  }
}
