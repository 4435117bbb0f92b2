import type { HubConnection } from '@microsoft/signalr';
import type { ServiceSession } from '#/core/api/consult/userMessage';
import { UserLoginOutSuccessNoti } from '#/core/constants/events';
import { delay } from '#/core/dates/spans';
import { appEvents } from '#/core/events/appEvents';
import { createQueue } from '#/core/hooks/createQueue';
import { createClients } from '#/core/hubs/ChatClient';
import { closeConnection, isConnected } from '#/core/hubs/connection';
import { closeScreen, type ScreenHandle } from '#/core/navigation/navigate';
import { firstVisit, isBarred } from '#/core/queries/consultation';
import type { CallOptions } from '#/core/request/FetchManager';
import { hasNoAnswer } from '#/core/request/outcome';
import { markUser } from '#/core/session/owner';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { ServiceChatSenders, succeeds } from './ServiceChatSenders';
import { connectToServiceHub } from './serviceConnection';
import { reportDevice } from './sessions';

export const CONNECTION_FAILED = '聊天服务连接失败，请刷新页面后重试';

type Slot = (payload?: unknown) => void;

type StartComplete = (session: ServiceSession | undefined) => unknown;

/** Sends a message of the user. Returns whether the hub accepted it. */
export type Say = (hub: RobotChatHelper, toRobot: boolean) => Promise<boolean>;

/** The waits after the failed attempts to restart. The last attempt has none. */
const RESTART_DELAYS = [0, 2000, 10_000, 30_000, 60_000];
const RESTARTED_AFTER_MS = 800;

/** How long the hub may take to answer the user, since a connection can die unnoticed. */
const ANSWER_TIMEOUT_MS = 10_000;

const ignore = () => undefined;

/**
 * The client of the customer-service hub. A chat assigns the handlers, then starts the client. Each start begins a
 * session with customer service. So does replacing a connection that was lost for good.
 */
export class RobotChatHelper extends ServiceChatSenders {
  /** The screen that closes when the account may not contact customer service. */
  navigation: ScreenHandle | undefined;

  // The chat assigns these handlers. They run even after the user has left: they record whether pending messages go to
  // the robot or to an agent.
  message: Slot = ignore;
  closeChat: Slot = ignore;
  receiveMsgRead: Slot = ignore;
  stopClient: Slot = ignore;
  connectresult: Slot = ignore;
  /** The hub had asked for a restart, and it has succeeded. */
  connectRestart: Slot = ignore;
  /** The connection is lost, and SignalR tries to restore it. */
  onreconnecting: Slot = ignore;
  /** SignalR has restored a lost connection. */
  onreconnected: Slot = ignore;
  /** A session begins. */
  starting: Slot = ignore;
  /** Whether a human agent answers, not the robot. */
  isWithAgent = () => false;

  /** After a logout, nobody else may write in the user's name. */
  private readonly listener = appEvents.on(UserLoginOutSuccessNoti, () => {
    this.disconnect();
    this.dropPendingSends();
  });
  private startComplete: StartComplete = ignore;
  /** The start that is under way. */
  private opening: Promise<void> | undefined;
  private hasEnded = false;
  /** Counts starts and stops. A start that has waited gives up if the count has risen. */
  private turn = 0;
  private restartTimer: ReturnType<typeof setTimeout> | undefined;
  private readonly inTurn = createQueue();
  /** Resolves when a lost connection has been restored or given up. */
  private returning = Promise.resolve();
  /** Customer service has refused the session that was last asked for. */
  isRefused = false;

  /**
   * Calls `startComplete` with each session once the hub is connected, or with `undefined` if that failed. Resolves
   * after that call. Can also restart a client that is still sending messages for a chat that the user left.
   */
  start(startComplete: StartComplete = ignore) {
    this.isStopped = false;
    this.hasEnded = false;
    this.startComplete = startComplete;
    return this.restart();
  }

  /** Replaces a connection that was lost for good. Resolves once no start is running. An ended dialog stays ended. */
  async bringBack(options?: CallOptions) {
    if (this.isDown && !this.hasEnded) void this.restart(options);
    while (this.opening) await this.opening;
  }

  /** Disconnects until the next `start`. What has been sent is still delivered. */
  stopOnly() {
    this.hasEnded = true;
    this.disconnect();
  }

  protected end() {
    this.listener();
    this.stopOnly();
  }

  private disconnect() {
    clearTimeout(this.restartTimer);
    const { connection } = this;
    this.connection = undefined;
    this.opening = undefined;
    void Promise.resolve(this.sending).then(() => closeConnection(connection));
    return ++this.turn;
  }

  private restart(options: CallOptions = { isSilent: this.isStopped }) {
    const turn = this.disconnect();
    const isCurrent = () => turn === this.turn;
    this.starting();
    this.opening = this.open(isCurrent, options).finally(() => {
      if (isCurrent()) this.opening = undefined;
    });
    return this.opening;
  }

  private async open(isCurrent: () => boolean, options: CallOptions) {
    const session = await this.getClientParams(isCurrent, options);
    const isOpen = session !== undefined && (await this.reachHub(session, isCurrent, options));
    if (!isCurrent()) return;
    if (isOpen) {
      void reportDevice(this.goodsNum, session);
      void this.joinGroup();
    }
    await this.startComplete(isOpen ? session : undefined);
  }

  getConnectState() {
    return this.connection?.state;
  }

  /** Whether there is no connection, and none is being opened or restored. */
  get isDown() {
    return !this.opening && (this.getConnectState() ?? 'Disconnected') === 'Disconnected';
  }

  /** The user's session with customer service, or `undefined` if there is none. */
  async getClientParams(isCurrent = () => true, options?: CallOptions): Promise<ServiceSession | undefined> {
    const visit = await firstVisit(this.goodsNum, options);
    this.isRefused = !visit.ok && !hasNoAnswer(visit);
    const session = visit.ok ? visit.data : undefined;
    if (session?.IsBlack === undefined || !isCurrent()) return undefined;
    if (isBarred(session)) {
      if (this.navigation) closeScreen(this.navigation);
      return undefined;
    }

    this.enterSession(session, isCurrent, options);
    return session;
  }

  /**
   * Sends messages in order, over a new connection if needed, but never in another user's name. `words` may still wait
   * for an upload, which can leave nothing to send. Resolves to false if the hub did not accept the message.
   */
  deliver(words: Say | Promise<Say | undefined>) {
    const delivery = this.sayInTurn(words, markUser());
    this.keepFor(delivery);
    return delivery;
  }

  private async sayInTurn(words: Say | Promise<Say | undefined>, isSpeakerHere: () => boolean) {
    const say = await words;
    if (!say) return true;
    // The time limit runs from now, even while earlier messages are still being sent.
    const limit = delay(ANSWER_TIMEOUT_MS);
    return this.inTurn(async () => {
      // Read `returning` only now: the connection may have been lost while the message before this one was sent.
      await Promise.race([this.returning, limit]);
      if (isSpeakerHere()) await this.bringBack();
      return (
        isSpeakerHere() && isConnected(this.connection) && this.awaitAnswer(say(this, !this.isWithAgent()))
      );
    });
  }

  /** Replaces the connection if the hub refuses the message or doesn't answer. The next one shows what has arrived. */
  private async awaitAnswer(sending: Promise<boolean>) {
    const { connection } = this;
    const timeout = setTimeout(() => closeConnection(connection), ANSWER_TIMEOUT_MS);
    const isSent = await sending;
    clearTimeout(timeout);
    if (isSent || connection !== this.connection || this.getConnectState() === 'Reconnecting') return isSent;
    this.disconnect();
    // Silent, because the sender is told of the failed message anyway.
    if (!this.isStopped) void this.bringBack({ isSilent: true });
    return false;
  }

  /** Tries to reconnect after the hub has asked for a restart, and again after a pause if that fails. */
  async startConnect(attempt: number): Promise<void> {
    const { connection } = this;
    if (!connection) return;
    const isOpen = await succeeds(connection.start());
    if (connection !== this.connection) return;
    if (isOpen) this.restartTimer = setTimeout(() => this.connectRestart(), RESTARTED_AFTER_MS);
    else if (!isConnected(connection) && attempt < RESTART_DELAYS.length)
      this.restartTimer = setTimeout(() => this.startConnect(attempt + 1), RESTART_DELAYS[attempt]);
  }

  private async reachHub(session: ServiceSession, isCurrent: () => boolean, { isSilent }: CallOptions) {
    if (await succeeds(this.connect(session, isCurrent))) return true;
    if (!isCurrent()) return false;
    if (!isSilent) ToastUtil.showText(CONNECTION_FAILED);
    return succeeds(this.connect(session, isCurrent));
  }

  private async connect(session: ServiceSession, isCurrent: () => boolean) {
    const connection = this.connection ?? this.listenTo(await connectToServiceHub(this.goodsNum, session));
    if (!isCurrent()) return;
    this.connection = connection;
    await connection.start();
  }

  private listenTo(connection: HubConnection) {
    // Drops the events of a connection that has been given up: until it has closed, some can still arrive.
    const unlessClosed = (handle: Slot) => (payload?: unknown) => {
      if (connection === this.connection) handle(payload);
    };
    const on = (event: string, handle: Slot) => connection.on(event, unlessClosed(handle));
    on('message', (message) => this.message(message));
    on('closeChat', (notice) => this.closeChat(notice));
    on('receiveMsgRead', (receipt) => this.receiveMsgRead(receipt));
    on('connectresult', (result) => this.connectresult(result));
    on('stopClient', (notice) => {
      clearTimeout(this.restartTimer);
      void this.startConnect(0);
      this.stopClient(notice);
    });
    let resolveReturning = () => {};
    connection.onreconnecting(
      unlessClosed(() => {
        this.returning = new Promise((resolve) => {
          resolveReturning = resolve;
        });
        this.onreconnecting();
      }),
    );
    connection.onreconnected(
      unlessClosed(() => {
        resolveReturning();
        this.onreconnected();
      }),
    );
    connection.onclose(() => resolveReturning());
    connection.onclose(unlessClosed(() => this.closeChat()));
    return connection;
  }
}

/** The chats' clients, by the number of the goods. */
export const serviceClients = createClients((goodsNum) => new RobotChatHelper(goodsNum));
