import {
  AgentDialogType,
  ControlDialogType,
  type OutgoingServiceMessage,
  RobotDialogType,
  ServiceAppType,
  ServiceContentType,
  ServiceType,
} from '#/core/api/consult/serviceChat';
import { ClearChatList } from '#/core/constants/events';
import { appEvents } from '#/core/events/appEvents';
import { ChatClient } from '#/core/hubs/ChatClient';

type Fields = Partial<OutgoingServiceMessage>;

const to = (toRobot: boolean): Fields =>
  toRobot
    ? { AppType: ServiceAppType.Robot, ServiceType: ServiceType.Robot }
    : { AppType: ServiceAppType.Agent, ServiceType: ServiceType.Agent };

/** All that the app says to the hub. Each sender tells whether the hub took the message. */
export abstract class ServiceChatSenders extends ChatClient {
  /** `goodsNum` names the goods that the chat is about; it is empty in the general one. */
  constructor(readonly goodsNum = '') {
    super();
  }

  /** Fills in what a message leaves out, and sends it. */
  abstract generateMessageItem(fields: Fields): Promise<boolean>;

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
}
