import type { HubConnection } from '@microsoft/signalr';
import {
  AgentDialogType,
  type OutgoingServiceMessage,
  ServiceAppType,
  ServiceContentType,
  ServiceSender,
  ServiceType,
} from '#/core/api/consult/serviceChat';
import type { ServiceSession } from '#/core/api/consult/userMessage';
import { RobotChatNews, UserLoginOutSuccessNoti } from '#/core/constants/events';
import { DATE_TIME, getCurrentTimeForHMS } from '#/core/dates/format';
import { inTime } from '#/core/dates/spans';
import { appEvents } from '#/core/events/appEvents';
import { closeConnection, isConnected } from '#/core/hubs/connection';
import { closeScreen, type ScreenHandle } from '#/core/navigation/navigate';
import { storage } from '#/core/platform/storage';
import { firstVisit, isBarred, serviceAppId, sessionKeyOf } from '#/core/queries/consultation';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { ServiceChatSenders } from './ServiceChatSenders';
import { connectToServiceHub } from './serviceConnection';
import { relateGoods, reportDevice } from './sessions';

export const CONNECTION_FAILED = '聊天服务连接失败，请刷新页面后重试';

type Slot = (payload?: unknown) => void;

/** The waits after the failed attempts to restart. The last attempt has none. */
const RESTART_DELAYS = [0, 2000, 10_000, 30_000, 60_000];
const RESTARTED_AFTER_MS = 800;

/** A line can die without a word, so this is how long the hub may take to answer the user. */
const PATIENCE_MS = 10_000;

/** How the list of consultations shows what is no text. */
const PREVIEWS: Partial<Record<ServiceContentType, string>> = {
  [ServiceContentType.Image]: '[图片]',
  [ServiceContentType.Video]: '[视频]',
  [ServiceContentType.TextWithImages]: '[图片]',
};

const ignore = () => undefined;

const succeeds = (deed: Promise<unknown>) =>
  deed.then(
    () => true,
    () => false,
  );

/** The client that has the line to customer service. The whole app shares one line. */
let current: RobotChatHelper | undefined;
export const clientOnLine = () => current;

/**
 * The client of the customer-service hub, one for each session with it. Its owner sets `goodsNum` and `navigation`,
 * fills the slots and starts it. A new one takes the line from the former, which then `isDown`.
 */
export class RobotChatHelper extends ServiceChatSenders {
  /** The screen that closes when the account may not contact customer service. */
  navigation: ScreenHandle | undefined;

  // The owner fills these; each is looked up when its event arrives.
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

  /** As whom, and in which dialog, customer service knows the user. It outlasts the connection. */
  session: ServiceSession | undefined;

  /** Nobody who finds the phone logged out talks in the user's name. */
  private readonly listener = appEvents.on(UserLoginOutSuccessNoti, () => this.stop());
  private connection: HubConnection | undefined;
  private isStarting = false;
  private isStopped = false;
  private isSessionStored = false;
  private restartTimer: ReturnType<typeof setTimeout> | undefined;
  /** What went out last. */
  private sending: Promise<unknown> | undefined;
  /** Ends when a lost line has come back, or has been given up. */
  private returning: Promise<void> | undefined;

  /** Ends with the start. */
  started: Promise<void> | undefined;

  /** Runs `startComplete` once the hub has been reached, and ends with it. */
  start(startComplete?: (session: ServiceSession) => unknown) {
    this.started = this.takeLine(startComplete);
    return this.started;
  }

  private async takeLine(startComplete?: (session: ServiceSession) => unknown) {
    if (current !== this) current?.stop();
    current = this;
    this.isStarting = true;
    const session = await this.getClientParams();
    const isOpen = session !== undefined && (await this.open(session));
    this.isStarting = false;
    if (!isOpen || this.isStopped) return;

    void reportDevice(this.goodsNum, session);
    void this.joinGroup();
    await startComplete?.(session);
  }

  /** Ends the client for good, with all that it was about to do. What has been sent is still delivered. */
  stop() {
    this.isStopped = true;
    this.listener();
    clearTimeout(this.restartTimer);
    if (current === this) current = undefined;
    const { connection } = this;
    void Promise.resolve(this.sending).then(() => closeConnection(connection));
  }

  getConnectState() {
    return this.connection?.state;
  }

  /** Whether nothing will bring the connection back, so that the chat needs a new client. */
  get isDown() {
    const state = this.getConnectState() ?? 'Disconnected';
    return this.isStopped || (!this.isStarting && state === 'Disconnected');
  }

  /** The user's session with customer service; nothing when there is none to be had, as they have been told. */
  async getClientParams(): Promise<ServiceSession | undefined> {
    const visit = await firstVisit(this.goodsNum);
    const session = visit.ok ? visit.data : undefined;
    if (session?.IsBlack === undefined || this.isStopped) return undefined;
    if (isBarred(session)) {
      if (this.navigation) closeScreen(this.navigation);
      return undefined;
    }

    this.session = session;
    // A dialog about goods is taken up again only if it could be filed under them.
    if (!this.goodsNum) this.storeSession();
    else void relateGoods(this.goodsNum, session).then((isFiled) => isFiled && this.storeSession());
    return session;
  }

  /** Customer service goes on in another dialog. */
  takeOverDialog(DialogId: string) {
    this.session = { ...this.session, DialogId };
    if (this.isSessionStored) this.storeSession();
  }

  async generateMessageItem({ SerialNumber, ...fields }: Partial<OutgoingServiceMessage>) {
    const { session, connection } = this;
    if (!session || !connection || this.isStopped || !isConnected(connection)) return false;
    const message: OutgoingServiceMessage = {
      AppId: serviceAppId(this.goodsNum),
      AppType: ServiceAppType.Agent,
      Content: '',
      ContentType: ServiceContentType.Text,
      AdditionContent: '0',
      DialogId: session.DialogId,
      DialogType: AgentDialogType.Message,
      ReceiveId: '',
      ServiceType: ServiceType.Robot,
      SenderId: session.CustomerId,
      SenderType: ServiceSender.User,
      SenderName: session.CustomerName,
      CreateTime: getCurrentTimeForHMS(new Date(), DATE_TIME),
      ...fields,
      ...(SerialNumber && { SerialNumber }),
    };
    const isSent = succeeds(connection.invoke('SendMsg', message));
    this.sending = isSent;
    if (await isSent) this.reportNews(message);
    return isSent;
  }

  /** A line that comes back by itself is waited for, but for no longer than an answer. */
  async untilBack() {
    if (this.getConnectState() === 'Reconnecting' && this.returning)
      await inTime(this.returning, PATIENCE_MS, undefined);
  }

  /** Whether a message went out. A line on which nobody answers is given up, and the next one shows what has arrived. */
  async hearOf(sending: Promise<boolean>) {
    const patience = setTimeout(() => closeConnection(this.connection), PATIENCE_MS);
    const isSent = await sending;
    clearTimeout(patience);
    return isSent;
  }

  /** One attempt to come back after the hub has asked for a restart. */
  async startConnect(attempt: number): Promise<void> {
    const { connection } = this;
    if (!connection) return;
    const isOpen = await succeeds(connection.start());
    if (this.isStopped) return;
    if (isOpen) this.restartTimer = setTimeout(() => this.connectRestart(), RESTARTED_AFTER_MS);
    else if (!isConnected(connection) && attempt < RESTART_DELAYS.length)
      this.restartTimer = setTimeout(() => this.startConnect(attempt + 1), RESTART_DELAYS[attempt]);
  }

  private storeSession() {
    this.isSessionStored = true;
    void storage.setJson(sessionKeyOf(this.goodsNum), this.session);
  }

  private async open(session: ServiceSession) {
    if (await succeeds(this.connect(session))) return true;
    if (this.isStopped) return false;
    ToastUtil.showText(CONNECTION_FAILED);
    return succeeds(this.connect(session));
  }

  private async connect(session: ServiceSession) {
    this.connection ??= this.listenTo(await connectToServiceHub(this.goodsNum, session));
    if (!this.isStopped) await this.connection.start();
  }

  private listenTo(connection: HubConnection) {
    // A connection that is closing can still deliver what was on its way.
    const unlessStopped = (handle: Slot) => (payload?: unknown) => {
      if (!this.isStopped) handle(payload);
    };
    const on = (event: string, handle: Slot) => connection.on(event, unlessStopped(handle));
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
      unlessStopped(() => {
        this.returning = new Promise((resolve) => {
          noteReturn = resolve;
        });
        this.onreconnecting();
      }),
    );
    connection.onreconnected(
      unlessStopped(() => {
        noteReturn();
        this.onreconnected();
      }),
    );
    connection.onclose(() => noteReturn());
    connection.onclose(unlessStopped(() => this.closeChat()));
    return connection;
  }

  /** The list of consultations follows what the user tells an agent. */
  private reportNews({ AppType, ContentType, Content }: OutgoingServiceMessage) {
    if (!this.goodsNum || !Content || AppType !== ServiceAppType.Agent) return;
    appEvents.emit(RobotChatNews, {
      content: { goodNum: this.goodsNum, Content: PREVIEWS[ContentType] ?? Content, isUser: true },
    });
  }
}
