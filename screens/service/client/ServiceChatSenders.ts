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

/** How the list of consultations shows what is no text. */
const PREVIEWS: Partial<Record<ServiceContentType, string>> = {
  [ServiceContentType.Image]: '[图片]',
  [ServiceContentType.Video]: '[视频]',
  [ServiceContentType.TextWithImages]: '[图片]',
};

export const succeeds = (deed: Promise<unknown>) =>
  deed.then(
    () => true,
    () => false,
  );

/** All that the app says to the hub, and as whom. Each sender tells whether the hub took the message. */
export abstract class ServiceChatSenders extends ChatClient {
  /** As whom, and in which dialog, customer service knows the user. It outlasts the connection. */
  session: ServiceSession | undefined;

  protected connection: HubConnection | undefined;
  /** What went out last. */
  protected sending: Promise<unknown> | undefined;
  private isSessionStored = false;

  /** `goodsNum` names the goods that the chat is about; it is empty in the general one. */
  constructor(readonly goodsNum = '') {
    super();
  }

  /** Speaks in this session from now on. */
  protected enterSession(session: ServiceSession, isCurrent: () => boolean, options?: CallOptions) {
    this.session = session;
    this.isSessionStored = false;
    if (!this.goodsNum) return this.storeSession();
    // A dialog about goods is taken up again only if it could be filed under them.
    void relateGoods(this.goodsNum, session, options).then(
      (isFiled) => isFiled && isCurrent() && this.storeSession(),
    );
  }

  /** Customer service goes on in another dialog. */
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

  /** Asks for what came before a message; without one, for the latest. */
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

  /** Several pictures, their addresses joined by commas. */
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

  /** `pid` is that of the robot's answer. */
  questionMarkAsResolved(isResolved: boolean, pid: string) {
    return this.generateMessageItem({
      ...to(true),
      Content: '2',
      AdditionContent: pid,
      DialogType: isResolved ? RobotDialogType.Resolved : RobotDialogType.Unresolved,
    });
  }

  sendMarkMessageReadMessage(serialNumber: string, receiverId: string) {
    // Nobody reads in a chat that has been left.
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

  /** The list of consultations follows what the user tells an agent. */
  private reportNews({ AppType, ContentType, Content }: OutgoingServiceMessage) {
    if (!this.goodsNum || !Content || AppType !== ServiceAppType.Agent) return;
    appEvents.emit(RobotChatNews, {
      content: { goodNum: this.goodsNum, Content: PREVIEWS[ContentType] ?? Content, isUser: true },
    });
  }
}
