import type { RobotAnswerExtra, ServiceAgentInfo, ServiceChatMessage } from '#/core/api/consult/serviceChat';
import type { BusinessTypeOption, Grade } from '#/core/api/consult/serviceDialog';
import { isRecord, readRecord, textOf } from '#/core/text/json';

/** What the screen itself adds to the chat. None of it reaches the hub. */
export type LocalItem =
  /** Offers a human agent after an unhelpful answer. */
  | { type: 'TurnArtifical'; CreateTime: string; Content: '' }
  | {
      type: 'chooseTurnArtifical';
      CreateTime: string;
      Content: '';
      chooseOptions: BusinessTypeOption[];
      SenderName?: string;
      SenderType?: number;
    }
  /** The user has rated the service. */
  | { type: 'Evalution'; CreateTime: string; Content: Grade };

export interface MessageItem extends ServiceChatMessage {
  type?: undefined;
  /** The parsed `AdditionContent` of a robot's answer. */
  extra: RobotAnswerExtra;
}

/** A row of the chat. Its key stays the same when the row changes. */
export type ChatItem = (MessageItem | LocalItem) & { key: number };

/** A message with every field of the right type, whatever arrived. */
export function readMessage(payload: unknown): ServiceChatMessage {
  const record = isRecord(payload) ? payload : {};
  const text = (name: keyof ServiceChatMessage) => textOf(record[name]);
  const code = (name: keyof ServiceChatMessage) => Number(record[name] ?? Number.NaN);
  return {
    AppId: text('AppId'),
    AppType: code('AppType'),
    Content: text('Content'),
    ContentType: code('ContentType'),
    AdditionContent: text('AdditionContent'),
    DialogId: text('DialogId'),
    DialogType: code('DialogType'),
    ReceiveId: text('ReceiveId'),
    ServiceType: code('ServiceType'),
    SenderId: text('SenderId'),
    SenderType: code('SenderType'),
    SenderName: text('SenderName'),
    CreateTime: text('CreateTime'),
    SerialNumber: record.SerialNumber ? text('SerialNumber') : '',
    Readed: code('Readed'),
  };
}

/** Parses a robot's `AdditionContent`. Its questions have the keys "1", "2" and so on. */
function readExtra({ AdditionContent }: ServiceChatMessage): RobotAnswerExtra {
  const { Pid, RelatedQuestion } = readRecord<RobotAnswerExtra>(AdditionContent) ?? {};
  if (!isRecord(RelatedQuestion)) return { Pid: textOf(Pid) };
  const questions = Object.entries(RelatedQuestion).map(([number, question]) => [number, textOf(question)]);
  return { Pid: textOf(Pid), RelatedQuestion: Object.fromEntries(questions) };
}

export const toItem = (message: ServiceChatMessage): MessageItem => ({
  ...message,
  extra: readExtra(message),
});

/** The details of the robot or agent who answers, from their JSON text. */
export function readAgent(text: string | undefined): ServiceAgentInfo | undefined {
  const card = readRecord<ServiceAgentInfo>(text);
  return (
    card && {
      ServiceType: Number(card.ServiceType),
      NickName: textOf(card.NickName),
      Avatar: textOf(card.Avatar),
      Motto: textOf(card.Motto),
      SignImg: textOf(card.SignImg),
    }
  );
}
