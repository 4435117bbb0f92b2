import {
  type ChatContentType,
  ChatMessageType,
  type OutgoingChatMessage,
} from '#/core/api/imservice/chatMessage';
import { STALE_SIGN } from '#/core/api/imservice/hub';
import { BeforeSaleBusinessID } from '#/core/constants/settings';
import { keepTrying } from '#/core/hooks/keepTrying';
import { getRefreshToken } from '#/core/session/tokens';
import { isRecord, textOf } from '#/core/text/json';
import { type Connection, closeConnection, isConnected } from './connection';
import { followAppState } from './followAppState';
import { connectToImHub, type ImTokens } from './imConnection';
import { ImCredentials } from './imCredentials';
import { OrderChatEvents } from './OrderChatEvents';
import { type Delivery, Outbox } from './outbox';

/** How often a message is sent again after the hub has refused its check sign. */
const MAX_STALE_SIGNS = 3;

/** The wait after a failed start, if the user has left the chat and can't send again themselves. */
const RETRY_MS = 1000;

const ignore = () => undefined;

/**
 * The client of the IM hub. Each screen that uses the hub creates its own client, and stops it when the user leaves.
 * Until then, `keepTrying` restores a lost connection.
 */
export class OrderChatManager extends OrderChatEvents {
  /** Runs before each new connection. Messages that arrive until it is up are not delivered. */
  restarting: () => void = ignore;

  /** Runs when a send has brought the connection back. */
  resumed: () => void = ignore;

  /** Set before `start`: every start then asks for the pre-sale conversations. */
  isPreSale = false;

  private readonly tokens = new ImCredentials();
  private userCheckSign: string | undefined;
  private connection: Connection | undefined;
  private startComplete: (() => void) | undefined;
  private stopTrying: (() => void) | undefined;
  private phase: 'new' | 'starting' | 'started' | 'paused' | 'finished' = 'new';
  /** The app was in the background. A connection opened there to send pending messages may have died unnoticed. */
  private wasAway = false;
  /** Counts starts and stops, so that a start which was overtaken while it waited can tell. */
  private turn = 0;
  private readonly outbox = new Outbox();
  /** The message that is on its way. */
  private sending: Promise<unknown> | undefined;

  private readonly listener = followAppState({
    onBackground: () => {
      this.stopOnly();
      this.wasAway = this.phase === 'paused';
      void this.flush();
    },
    onForeground: () => {
      const isDown = this.wasAway || (this.connection && !this.isConnected);
      this.wasAway = false;
      if (isDown) void this.restart(this.startComplete, true);
    },
    onSignOut: () => {
      this.tokens.forget();
      closeConnection(this.connection);
      this.dropPendingSends();
      this.stopOnly();
      this.outbox.giveUp();
    },
    onLogin: () => {
      // The user left this chat after the logout, and this login may be another user's.
      if (this.isStopped) return this.dropPendingSends();
      if (this.phase !== 'new' && !this.isConnected) void this.restart(this.startComplete, true);
    },
  });

  /** `connect` builds a connection without starting it. */
  constructor(private readonly connect: (tokens: ImTokens) => Promise<Connection> = connectToImHub) {
    super();
  }

  get isConnected() {
    return isConnected(this.connection);
  }

  /**
   * Starts the client, even one that is still sending for a chat that the user has left. Resolves with false if this
   * start failed; only a failed token request has shown an error. `startComplete` runs once the hub has answered, and
   * after each reconnect, except one that a message caused (see `resumed`).
   */
  async start(startComplete?: () => void) {
    if (this.phase === 'finished') return false;
    this.isStopped = false;
    this.startComplete = startComplete;
    this.stopTrying ??= keepTrying(() => this.bringBack());
    return this.restart(startComplete);
  }

  /** Reconnects if the connection is down, unless the user is logged out. Returns whether the client is connected. */
  async bringBack() {
    const isDown = () => this.phase === 'started' && !this.isConnected;
    if (isDown() && (await getRefreshToken()) && isDown()) await this.restart(this.startComplete, true);
    return this.isConnected;
  }

  override stop() {
    this.stopTrying?.();
    this.stopTrying = undefined;
    super.stop();
  }

  protected end() {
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
   * Sends the messages in order, after a restart if needed. Resolves within ten seconds, to true if this message was
   * sent. If it was not, it is never sent again, since it may have arrived after all.
   */
  async sendMsg(message: OutgoingChatMessage): Promise<Delivery> {
    if (this.phase === 'new') return { isSent: false };
    const delivery = this.outbox.add(message);
    this.keepFor(delivery);
    void this.flush();
    return delivery;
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

  getUserToken() {
    return this.tokens.getUserToken();
  }

  private notify(method: string, ...args: unknown[]) {
    this.connection?.invoke(method, ...args).catch(ignore);
  }

  /** Closes the connection only after the current message, so that one sent just before leaving still arrives. */
  private disconnect() {
    const { connection } = this;
    if (this.sending) void this.sending.then(() => closeConnection(connection));
    else closeConnection(connection);
    return ++this.turn;
  }

  private async restart(onSigned?: () => void, isSilent = false) {
    const turn = this.disconnect();
    const isCurrent = () => turn === this.turn;
    this.phase = 'starting';
    this.tokens.isSilent = isSilent;
    this.restarting();

    const sign = await this.open(isCurrent, onSigned).catch(ignore);
    // A newer start or stop takes care of the outbox now.
    if (!isCurrent()) return true;
    this.phase = 'started';
    // The hub may have refused these tokens.
    if (!sign) this.tokens.forget();
    if (!sign && this.isStopped) setTimeout(() => this.flush(), RETRY_MS);
    else if (!sign) this.outbox.giveUp();
    else void this.flush();
    return sign !== undefined;
  }

  /** Returns the new check sign, which may be empty, or `undefined` if the hub was not reached. */
  private async open(isCurrent: () => boolean, onSigned?: () => void) {
    const tokens = await this.tokens.fetch();
    if (!tokens || !isCurrent()) return undefined;
    const connection = await this.connect(tokens);
    if (!isCurrent()) return undefined;

    this.connection = connection;
    this.listenTo(connection, () => !this.isStopped);
    await connection.start();
    const sign = String((await connection.invoke('getUserCheckSign', tokens.userToken)) ?? '');
    if (!isCurrent()) return undefined;

    if (sign) this.userCheckSign = sign;
    if (!this.isStopped) onSigned?.();
    if (sign && this.isPreSale) {
      await connection.invoke('getHaveDialogGroupsByBusinessId', sign, BeforeSaleBusinessID, -1);
    }
    return sign;
  }

  /** Sends one message at a time, so that one which must go again keeps its place. */
  private async flush(): Promise<void> {
    if (this.phase === 'finished') return this.outbox.giveUp();
    if (this.sending || this.phase === 'starting' || this.outbox.isEmpty) return;
    if (this.phase === 'paused' || !this.isConnected) return void this.restart(this.resumed, this.isStopped);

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
    // Leave out this reason: the user can do nothing about a check sign.
    else next.settle(refusal === STALE_SIGN ? { isSent } : { isSent, refusal });
    // After a failed send, replace the connection. The chat then reloads, and shows what has arrived.
    const hasFailed = !isSent && refusal === undefined;
    if ((goesAgain || hasFailed) && turn === this.turn)
      return void this.restart(this.resumed, this.isStopped);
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
