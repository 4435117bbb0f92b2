import type { HubConnection } from '@microsoft/signalr';
import type { ServiceSession } from '#/core/api/consult/userMessage';
import { UserLoginOutSuccessNoti } from '#/core/constants/events';
import { inTime } from '#/core/dates/spans';
import { appEvents } from '#/core/events/appEvents';
import { createQueue } from '#/core/hooks/createQueue';
import { createClients } from '#/core/hubs/ChatClient';
import { closeConnection, isConnected } from '#/core/hubs/connection';
import { closeScreen, type ScreenHandle } from '#/core/navigation/navigate';
import { firstVisit, isBarred } from '#/core/queries/consultation';
import type { CallOptions } from '#/core/request/FetchManager';
import { markOwner } from '#/core/session/owner';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { ServiceChatSenders, succeeds } from './ServiceChatSenders';
import { connectToServiceHub } from './serviceConnection';
import { reportDevice } from './sessions';

export const CONNECTION_FAILED = '聊天服务连接失败，请刷新页面后重试';

type Slot = (payload?: unknown) => void;

type StartComplete = (session: ServiceSession | undefined) => unknown;

/** Sends something that the user says, and tells whether the hub took it. */
export type Say = (hub: RobotChatHelper, toRobot: boolean) => Promise<boolean>;

/** The waits after the failed attempts to restart. The last attempt has none. */
const RESTART_DELAYS = [0, 2000, 10_000, 30_000, 60_000];
const RESTARTED_AFTER_MS = 800;

/** A line can die without a word, so this is how long the hub may take to answer the user. */
const PATIENCE_MS = 10_000;

const ignore = () => undefined;

/**
 * The client of the customer-service hub. A chat fills the slots and starts it. Each start begins a session with
 * customer service, and so does each return from a line that was lost for good.
 */
export class RobotChatHelper extends ServiceChatSenders {
  /** The screen that closes when the account may not contact customer service. */
  navigation: ScreenHandle | undefined;

  // The owner fills these. They are called until the client ends, since who serves decides whom it still speaks to.
  message: Slot = ignore;
  closeChat: Slot = ignore;
  receiveMsgRead: Slot = ignore;
  stopClient: Slot = ignore;
  connectresult: Slot = ignore;
  /** The hub had asked for a restart, and it has succeeded. */
  connectRestart: Slot = ignore;
  /** The line is lost, and tries to come back by itself. */
  onreconnecting: Slot = ignore;
  /** A lost line has come back by itself. */
  onreconnected: Slot = ignore;
  /** A session begins. */
  starting: Slot = ignore;
  /** A person serves, and not the robot. */
  isWithAgent = () => false;

  /** Nobody who finds the phone logged out talks in the user's name. */
  private readonly listener = appEvents.on(UserLoginOutSuccessNoti, () => {
    this.disconnect();
    this.dropErrands();
  });
  private startComplete: StartComplete = ignore;
  /** The start that is under way. */
  private opening: Promise<void> | undefined;
  private hasEnded = false;
  /** Counts starts and stops, so that a start which was overtaken while it waited can tell. */
  private turn = 0;
  private restartTimer: ReturnType<typeof setTimeout> | undefined;
  private readonly inTurn = createQueue();
  /** Ends when a lost line has come back, or has been given up. */
  private returning = Promise.resolve();

  /**
   * Runs `startComplete` with each session once the hub has been reached, or with nothing when it was not, and ends
   * with it. Whoever starts a client that is sending on takes it over.
   */
  start(startComplete: StartComplete = ignore) {
    this.isStopped = false;
    this.hasEnded = false;
    this.startComplete = startComplete;
    return this.restart();
  }

  /** Renews a line that was lost for good. Ends once no start is under way. A dialog that has ended stays so. */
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

  /** Whether nothing will bring the connection back by itself. */
  get isDown() {
    return !this.opening && (this.getConnectState() ?? 'Disconnected') === 'Disconnected';
  }

  /** The user's session with customer service; nothing when there is none to be had, as they have been told. */
  async getClientParams(isCurrent = () => true, options?: CallOptions): Promise<ServiceSession | undefined> {
    const visit = await firstVisit(this.goodsNum, options);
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
   * What the user says goes out in order, over a new line if need be, and never in the name of another user. It may
   * have to be uploaded first, and come to nothing. Tells whether the hub took it.
   */
  deliver(words: Say | Promise<Say | undefined>) {
    const delivery = this.sayInTurn(words, markOwner());
    this.keepFor(delivery);
    return delivery;
  }

  private async sayInTurn(words: Say | Promise<Say | undefined>, isSpeakerHere: () => boolean) {
    const say = await words;
    if (!say) return true;
    // A line that comes back by itself is waited for, but for no longer than an answer.
    const isBack = inTime(this.returning, PATIENCE_MS, undefined);
    return this.inTurn(async () => {
      await isBack;
      if (isSpeakerHere()) await this.bringBack();
      return isSpeakerHere() && isConnected(this.connection) && this.hearOf(say(this, !this.isWithAgent()));
    });
  }

  /** A line on which the hub refuses the user, or says nothing, is given up. The next one shows what has arrived. */
  private async hearOf(sending: Promise<boolean>) {
    const { connection } = this;
    const patience = setTimeout(() => closeConnection(connection), PATIENCE_MS);
    const isSent = await sending;
    clearTimeout(patience);
    if (isSent || connection !== this.connection || this.getConnectState() === 'Reconnecting') return isSent;
    this.disconnect();
    // Its sender is told.
    if (!this.isStopped) void this.bringBack({ isSilent: true });
    return false;
  }

  /** One attempt to come back after the hub has asked for a restart. */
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
    // A connection that is closing can still deliver what was on its way.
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
    let noteReturn = () => {};
    connection.onreconnecting(
      unlessClosed(() => {
        this.returning = new Promise((resolve) => {
          noteReturn = resolve;
        });
        this.onreconnecting();
      }),
    );
    connection.onreconnected(
      unlessClosed(() => {
        noteReturn();
        this.onreconnected();
      }),
    );
    connection.onclose(() => noteReturn());
    connection.onclose(unlessClosed(() => this.closeChat()));
    return connection;
  }
}

/** By the goods that the chats are about. */
export const serviceClients = createClients((goodsNum) => new RobotChatHelper(goodsNum));
