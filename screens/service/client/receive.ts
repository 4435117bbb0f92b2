import {
  AgentDialogType,
  ControlDialogType,
  RobotDialogType,
  ServiceAppType,
  type ServiceChatMessage,
  ServiceContentType,
  ServiceSender,
  ServiceType,
} from '#/core/api/consult/serviceChat';
import { readRecord, textOf } from '#/core/text/json';
import { readBatch, withBatch } from './history';
import { readAgent, readMessage, toItem } from './items';
import { type ChatState, type Step, withItems } from './state';

type Rule = (state: ChatState, message: ServiceChatMessage) => Step;

const READ = 1;

const ignore: Rule = (state) => ({ state, effects: [] });

const append: Rule = (state, message) => ({
  state: withItems(state, { after: [toItem(message)] }),
  effects: [{ kind: 'scrollToEnd' }],
});

const appendFilled: Rule = (state, message) => (message.Content ? append : ignore)(state, message);

/** An empty history means no older messages, unless it answers a request for the latest ones. */
const complete: Rule = (state) => ({
  state: {
    ...state,
    awaitedSince: undefined,
    isComplete: state.isComplete || state.awaitedSince === undefined,
  },
  effects: [],
});

const markAllRead: Rule = (state) => ({
  state: {
    ...state,
    items: state.items.map((item) => (item.type || item.Readed === READ ? item : { ...item, Readed: READ })),
  },
  effects: [],
});

const offerTips: Rule = (state, { AdditionContent }) => {
  const { list } = readRecord<{ list: unknown[] }>(AdditionContent) ?? {};
  return { state: { ...state, smartTips: Array.isArray(list) ? list.map(textOf) : [] }, effects: [] };
};

const changeAgent: Rule = (before, message) => {
  const agent = readAgent(message.AdditionContent);
  // `AdditionContent` says who answers from now on. The message's own `ServiceType` ends the wait in the queue.
  const state = message.ServiceType === ServiceType.Agent ? { ...before, queueNumber: 0 } : before;
  if (!agent) return appendFilled(state, message);
  return {
    state: { ...state, agent, isWithAgent: agent.ServiceType === ServiceType.Agent },
    effects: [{ kind: 'rememberAgent', info: message.AdditionContent }],
  };
};

const notify: Rule = (state, message) => {
  const { Content, DialogId } = message;
  const step = appendFilled(state, message);
  if (!Content || !DialogId) return step;
  return { ...step, effects: [...step.effects, { kind: 'takeOverDialog', dialogId: DialogId }] };
};

const queue: Rule = (state, { AdditionContent }) => {
  const { number } = readRecord<{ number: number }>(AdditionContent) ?? {};
  return { state: { ...state, queueNumber: Number(number) || 0, isPlaceInDoubt: false }, effects: [] };
};

const end: Rule = (state, message) => ({
  state: {
    ...appendFilled(state, message).state,
    isEnded: true,
    isWithAgent: false,
    queueNumber: 0,
    smartTips: [],
    canPull: false,
  },
  effects: [{ kind: 'scrollToEnd' }, { kind: 'closeDialog' }],
});

/** Notices between agents, and control notices whose `ContentType` is `None`. */
const isForOthers = ({ AppType, DialogType, ContentType }: ServiceChatMessage) =>
  AppType === ServiceAppType.Agent
    ? DialogType >= 8 && DialogType <= 13
    : AppType === ServiceAppType.Control &&
      DialogType === ControlDialogType.Notice &&
      ContentType === ServiceContentType.None;

/** The rule for a message, by its `AppType` and `DialogType`. */
const RULES: Record<number, { otherwise: Rule; [dialogType: number]: Rule }> = {
  [ServiceAppType.Agent]: {
    // A history is a list, or an object with one. "[]" means that it is empty.
    [AgentDialogType.History]: (state, message) =>
      (message.Content.includes('[]') ? complete : append)(state, message),
    [AgentDialogType.Read]: markAllRead,
    otherwise: append,
  },
  [ServiceAppType.Robot]: {
    [RobotDialogType.SmartTips]: offerTips,
    [RobotDialogType.Resolved]: ignore,
    [RobotDialogType.Unresolved]: ignore,
    otherwise: append,
  },
  [ServiceAppType.Control]: {
    [ControlDialogType.AgentInfo]: changeAgent,
    [ControlDialogType.EvaluationRequest]: (state) => ({
      state: { ...state, evaluation: { CloseDialog: true } },
      effects: [],
    }),
    [ControlDialogType.ProblemTypes]: (state) => ({ state, effects: [{ kind: 'chooseProblemType' }] }),
    [ControlDialogType.Notice]: notify,
    [ControlDialogType.Over]: end,
    [ControlDialogType.Queue]: queue,
    otherwise: ignore,
  },
};

/** Applies a message from the hub to the chat. Returns the new state, and what else to do. */
export function receive(state: ChatState, payload: unknown): Step {
  const message = readMessage(payload);
  if (isForOthers(message)) return ignore(state, message);

  const { AppType, DialogType, SenderType, SerialNumber = '', SenderId = '' } = message;
  const batch = readBatch(message.Content);
  const rules = RULES[AppType];
  const rule = rules?.[DialogType] ?? rules?.otherwise ?? ignore;
  const isLastPage =
    batch?.length === 0 && AppType === ServiceAppType.Agent && DialogType === AgentDialogType.History;
  const step = batch && !isLastPage ? withBatch(state, batch) : rule(state, message);
  if (AppType !== ServiceAppType.Agent || SenderType !== ServiceSender.Agent) return step;
  return {
    ...step,
    effects: [{ kind: 'markRead', serialNumber: SerialNumber, agentId: SenderId }, ...step.effects],
  };
}
