/** The conversation that a message belongs to. It decides what the message's `DialogType` means. */
export enum ServiceAppType {
  Agent = 1,
  Robot = 2,
  /** About the dialog itself. */
  Control = 3,
}

/** The `DialogType` of `ServiceAppType.Agent`. */
export enum AgentDialogType {
  Message = 1,
  /** Asks for earlier messages, or contains them. */
  History = 2,
  /** The user or the agent has read everything. */
  Read = 3,
}

/** The `DialogType` of `ServiceAppType.Robot`. */
export enum RobotDialogType {
  Message = 1,
  /** Asks for suggestions while the user types, or contains them. */
  SmartTips = 3,
  Resolved = 4,
  Unresolved = 6,
}

/** The `DialogType` of `ServiceAppType.Control`. */
export enum ControlDialogType {
  /** Who serves the user from now on. */
  AgentInfo = 1,
  EvaluationRequest = 3,
  /** The user must choose a problem type. */
  ProblemTypes = 4,
  Notice = 5,
  /** Ignored, except in a history. */
  RobotNotice = 6,
  Over = 7,
  Queue = 8,
}

export enum ServiceContentType {
  None = 0,
  Text = 1,
  Image = 2,
  Video = 3,
  /** HTML, or picture addresses joined by commas. */
  TextWithImages = 4,
}

/** The `SenderType` of a message. */
export enum ServiceSender {
  User = 0,
  Agent = 1,
  Robot = 2,
}

/** The `ServiceType` of a message, of a session, and of the robot or agent who serves. */
export enum ServiceType {
  Robot = 1,
  Agent = 2,
}

/** A message as it is sent. */
export interface OutgoingServiceMessage {
  AppId: string;
  AppType: ServiceAppType;
  /** A text, an address, or picture addresses joined by commas. */
  Content: string;
  ContentType: ServiceContentType;
  /** "0" or empty when there is nothing to add. */
  AdditionContent: string;
  DialogId?: string;
  /** By `AppType`: an `AgentDialogType`, a `RobotDialogType` or a `ControlDialogType`. */
  DialogType: number;
  /** The agent to whom a read mark is addressed. */
  ReceiveId: string;
  ServiceType: ServiceType;
  SenderId?: string;
  SenderType: ServiceSender;
  SenderName?: string;
  /** "YYYY-MM-DD HH:mm:ss" */
  CreateTime: string;
  /** The message that a read mark is about, or the one before which history is wanted. */
  SerialNumber?: string;
}

/** A message as it is received. */
export interface ServiceChatMessage extends OutgoingServiceMessage {
  /** 1 once the agent has read it. */
  Readed?: number;
}

/** The `AdditionContent` of `ControlDialogType.AgentInfo`: the robot or the person who serves now. */
export interface ServiceAgentInfo {
  ServiceType?: ServiceType;
  NickName?: string;
  Avatar?: string;
  Motto?: string;
  /** The robot's banner. */
  SignImg?: string;
}

/** The `AdditionContent` of a robot's answer. */
export interface RobotAnswerExtra {
  /** The question that was answered. */
  Pid?: string;
  /** Further questions, under the keys "1", "2"… */
  RelatedQuestion?: Record<string, string>;
}
