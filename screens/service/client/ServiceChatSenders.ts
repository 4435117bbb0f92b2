import type { HubConnection } from '@microsoft/signalr';
import {
  AgentDialogType,
  ControlDialogType,
  type OutgoingServiceMessage,
  RobotDialogType,
  ServiceAppType,
  ServiceContentType,
  ServiceSender,
  ServiceType,
} from '#/core/api/consult/serviceChat';
import type { ServiceSession } from '#/core/api/consult/userMessage';
import { ClearChatList, RobotChatNews } from '#/core/constants/events';
import { DATE_TIME, getCurrentTimeForHMS } from '#/core/dates/format';
import { appEvents } from '#/core/events/appEvents';
import { ChatClient } from '#/core/hubs/ChatClient';
import { isConnected } from '#/core/hubs/connection';
import { storage } from '#/core/platform/storage';
import { serviceAppId, sessionKeyOf } from '#/core/queries/consultation';
import type { CallOptions } from '#/core/request/FetchManager';
import { relateGoods } from './sessions';

type Fields = Partial<OutgoingServiceMessage>;

const to = (toRobot: boolean): Fields =>
  toRobot
    ? { AppType: ServiceAppType.Robot, ServiceType: ServiceType.Robot }
    : { AppType: ServiceAppType.Agent, ServiceType: ServiceType.Agent };

/** How the list of consultations previews pictures and videos. */
const PREVIEWS: Partial<Record<ServiceContentType, string>> = {
  [ServiceContentType.Image]: '[图片]',
  [ServiceContentType.Video]: '[视频]',
  [ServiceContentType.TextWithImages]: '[图片]',
};

export const succeeds = (action: Promise<unknown>) =>
  action.then(
    () => true,
    () => false,
  );

/**
 * Everything that the app sends to the hub, and the session in whose name it is sent. Each sender resolves to true if
 * the hub accepted the message.
 */
export abstract class ServiceChatSenders extends ChatClient {
  /** The user's identity and dialog at customer service. Kept when the connection is lost. */
  session: ServiceSession | undefined;

  protected connection: HubConnection | undefined;
  /** The last send, which may still wait for its answer. */
  protected sending: Promise<unknown> | undefined;
  private isSessionStored = false;

  /** `goodsNum` names the goods that the chat is about; it is empty in the general one. */
  constructor(readonly goodsNum = '') {
    super();
  }

  /** Sends everything in this session from now on. */
  protected enterSession(session: ServiceSession, isCurrent: () => boolean, options?: CallOptions) {
    this.session = session;
    this.isSessionStored = false;
    if (!this.goodsNum) return this.storeSession();
    // Store a dialog about goods only once it is filed under them. The next visit then continues it.
    void relateGoods(this.goodsNum, session, options).then(
      (isFiled) => isFiled && isCurrent() && this.storeSession(),
    );
  }

  /** Call when customer service continues in another dialog. */
  takeOverDialog(DialogId: string) {
    this.session = { ...this.session, DialogId };
    if (this.isSessionStored) this.storeSession();
  }

  /** Fills in what a message leaves out, and sends it. */
  async generateMessageItem({ SerialNumber, ...fields }: Fields) {
    const { session, connection } = this;
    if (!session || !connection || !isConnected(connection)) return false;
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

  joinGroup() {
    return this.generateMessageItem({ DialogType: AgentDialogType.History });
  }

  /** Requests the messages before the given one, or without one the latest. */
  getMoreHistoryMessages(dialogId = '', serialNumber = '') {
    return this.generateMessageItem({
      AdditionContent: '',
      DialogType: AgentDialogType.History,
      SerialNumber: serialNumber,
      ...(dialogId && { DialogId: dialogId }),
    });
  }

  sendNormalMessage(text: string, addition: string, toRobot: boolean) {
    return this.generateMessageItem({ ...to(toRobot), Content: text, AdditionContent: addition || '0' });
  }

  /** Sends several pictures, with their URLs joined by commas. */
  sendNormalWithImageMessage(text: string, addition: string, toRobot: boolean) {
    return this.generateMessageItem({
      ...to(toRobot),
      Content: text,
      ContentType: ServiceContentType.TextWithImages,
      AdditionContent: addition || '0',
    });
  }

  sendImageMessage(url: string, toRobot: boolean) {
    return this.generateMessageItem({
      ...to(toRobot),
      Content: url,
      ContentType: ServiceContentType.Image,
    });
  }

  sendVideoMessage(url: string, toRobot: boolean, addition = '') {
    return this.generateMessageItem({
      ...to(toRobot),
      Content: url,
      ContentType: ServiceContentType.Video,
      AdditionContent: addition || '0',
    });
  }

  /** Asks for suggestions that fit what has been typed. */
  sendSmartTipMessage(text: string) {
    return this.generateMessageItem({
      ...to(true),
      Content: text,
      AdditionContent: '',
      DialogType: RobotDialogType.SmartTips,
    });
  }

  /** `pid` comes from the robot's answer. */
  questionMarkAsResolved(isResolved: boolean, pid: string) {
    return this.generateMessageItem({
      ...to(true),
      Content: '2',
      AdditionContent: pid,
      DialogType: isResolved ? RobotDialogType.Resolved : RobotDialogType.Unresolved,
    });
  }

  sendMarkMessageReadMessage(serialNumber: string, receiverId: string) {
    // In a chat that has been left, nothing counts as read.
    if (this.isStopped) return;
    if (this.goodsNum) appEvents.emit(ClearChatList, { goodsNum: this.goodsNum });
    return this.generateMessageItem({
      DialogType: AgentDialogType.Read,
      ReceiveId: receiverId,
      SerialNumber: serialNumber,
    });
  }

  sendDialogOver() {
    return this.generateMessageItem({
      AppType: ServiceAppType.Control,
      DialogType: ControlDialogType.Over,
    });
  }

  private storeSession() {
    this.isSessionStored = true;
    void storage.setJson(sessionKeyOf(this.goodsNum), this.session);
  }

  /** Updates the list of consultations with what the user writes to an agent. */
  private reportNews({ AppType, ContentType, Content }: OutgoingServiceMessage) {
    if (!this.goodsNum || !Content || AppType !== ServiceAppType.Agent) return;
    appEvents.emit(RobotChatNews, {
      content: { goodNum: this.goodsNum, Content: PREVIEWS[ContentType] ?? Content, isUser: true },
    });
  }
}
