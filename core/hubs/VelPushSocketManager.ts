import type { HubConnection } from '@microsoft/signalr';
import { userTokenApi } from '#/core/api/newuser/userToken';
import type { PushSocketMessage } from '#/core/api/velpush/hub';
import { serviceNamed } from '#/core/constants/services';
import { pushConfigId } from '#/core/constants/settings';
import { hasPassed } from '#/core/dates/spans';
import { appState } from '#/core/platform/appState';
import { device } from '#/core/platform/device';
import { call } from '#/core/request/call';
import { dataOrNull, hasNoAnswer } from '#/core/request/outcome';
import { isRecord, parseJson } from '#/core/text/json';
import { closeConnection, createHubConnection, isConnected } from './connection';
import { type ConnectResult, toastConnectResult } from './connectResult';
import { followAppState } from './followAppState';

type Slot<Payload = unknown> = (payload: Payload) => void;

/** The first restarts follow each other quickly. */
const QUICK_RESTARTS = 5;
const QUICK_DELAY_MS = 1000;
const LONG_DELAY_MS = 10_000;
/** A connection that ends sooner counts as a failed start. */
const STEADY_AFTER_MS = 30_000;

const ignore = () => undefined;

/** The client of the push hub, one for each login. It only listens. */
export class VelPushSocketManager {
  // The owner can set these handlers at any time, so each is looked up when its event arrives.
  freeMsg: Slot<PushSocketMessage> = ignore;
  connectresult: Slot<ConnectResult> = ignore;
  stopClient: Slot = ignore;
  closeChat: Slot = ignore;
  closeChatBusiness: Slot = ignore;

  private userToken: string | undefined;
  private connection: HubConnection | undefined;
  private restartTimes = 0;
  private restartTimer: ReturnType<typeof setTimeout> | undefined;
  /** Counts starts and stops, so that a start which was overtaken while it waited can tell. */
  private turn = 0;
  private isFinished = false;
  private isPaused = false;

  private readonly listener = followAppState({
    onBackground: () => this.stopOnly(),
    onForeground: () => {
      const isDown = this.connection ? !isConnected(this.connection) : this.isPaused;
      if (isDown) void this.start();
    },
    onSignOut: () => this.stop(),
  });

  async start(): Promise<void> {
    if (this.isFinished) return;
    const turn = this.disconnect();
    this.isPaused = false;

    const userToken = await this.getUserToken();
    if (turn !== this.turn) return;
    // The first token was refused: never reconnect, not even when the app returns.
    if (userToken === '' && !this.connection) return this.listener();
    const connection = userToken && (await this.build(userToken).catch(ignore));
    if (turn !== this.turn) return;
    if (!connection) return this.restartLater();

    this.connection = connection;
    const startedAt = Date.now();
    const reconnect = () => turn === this.turn && this.reconnect(startedAt);
    // Closed by the service, or SignalR has stopped reconnecting.
    connection.onclose(reconnect);
    connection.onreconnecting(() => {
      // While the app isn't active, Android keeps SignalR's own slower retries.
      if (device.os !== 'android' || appState.current() === 'active') reconnect();
    });
    try {
      await connection.start().catch(() => (turn === this.turn ? connection.start() : undefined));
    } catch {
      if (turn === this.turn) this.restartLater();
    }
  }

  /** Ends the client for good. */
  stop() {
    this.isFinished = true;
    this.listener();
    this.disconnect();
  }

  /** Disconnects until the app next comes to the foreground. */
  stopOnly() {
    this.isPaused = this.turn > 0;
    this.restartTimes = 0;
    if (this.isPaused) this.disconnect();
  }

  /** Returns "" if the token was refused, and `undefined` without an answer. */
  async getUserToken(): Promise<string | undefined> {
    if (!this.userToken) {
      const answer = await call(userTokenApi.userToken, undefined, { isSilent: true });
      this.userToken = hasNoAnswer(answer) ? undefined : (dataOrNull(answer)?.UserToken ?? '');
    }
    return this.userToken;
  }

  private disconnect() {
    clearTimeout(this.restartTimer);
    closeConnection(this.connection);
    return ++this.turn;
  }

  /** Replaces a connection that has ended. */
  private reconnect(startedAt: number) {
    if (hasPassed(STEADY_AFTER_MS, startedAt)) this.restartTimes = 0;
    // The service may have refused the token, so fetch a new one.
    else this.userToken = undefined;
    this.disconnect();
    this.restartLater();
  }

  private restartLater() {
    const delay = this.restartTimes < QUICK_RESTARTS ? QUICK_DELAY_MS : LONG_DELAY_MS;
    this.restartTimes += 1;
    this.restartTimer = setTimeout(() => this.start(), delay);
  }

  private async build(userToken: string) {
    const connection = await createHubConnection({
      // Never through the gateway.
      origin: `https://${serviceNamed('velpush').host}`,
      query: { userToken, source: device.os, clientid: await device.uniqueId(), configId: pushConfigId },
    });

    // A connection that is closing can still deliver what was on its way.
    const on = <Payload>(event: string, handle: Slot<Payload>) =>
      connection.on(event, (payload) => {
        if (!this.isFinished) handle(payload);
      });
    on('freeMsg', (text: string) => {
      const message = parseJson(text);
      if (isRecord(message))
        this.freeMsg({ ...message, Type: Number(message.Type), Content: String(message.Content) });
    });
    on('connectresult', (result: ConnectResult) => {
      toastConnectResult(result);
      this.connectresult(result);
    });
    on('stopClient', (payload) => this.stopClient(payload));
    on('closeChatBusiness', (payload) => this.closeChatBusiness(payload));
    return connection;
  }
}
