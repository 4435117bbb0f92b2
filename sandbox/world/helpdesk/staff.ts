import {
  type ServiceAgentInfo,
  ServiceAppType,
  type ServiceChatMessage,
  ServiceSender,
  ServiceType,
} from '#/core/api/consult/serviceChat';
import { pictures } from '#/sandbox/art/pictures';

/** The fields by which the robot and the agent sign their messages. */
export const ROBOT: Partial<ServiceChatMessage> = {
  AppType: ServiceAppType.Robot,
  ServiceType: ServiceType.Robot,
  SenderType: ServiceSender.Robot,
  SenderId: 'robot',
  SenderName: '小维',
};

export const AGENT: Partial<ServiceChatMessage> = {
  AppType: ServiceAppType.Agent,
  ServiceType: ServiceType.Agent,
  SenderType: ServiceSender.Agent,
  SenderId: 'agent-7',
  SenderName: '客服小岚',
};

export const ROBOT_CARD: ServiceAgentInfo = {
  ServiceType: ServiceType.Robot,
  NickName: '小维',
  Avatar: pictures.avatar('小维'),
  SignImg: pictures.nameplate('智能客服小维', '24小时在线，有问必答'),
};

export const AGENT_CARD: ServiceAgentInfo = {
  ServiceType: ServiceType.Agent,
  NickName: '客服小岚',
  Avatar: pictures.avatar('小岚'),
  Motto: '用心解决您的每一个问题',
};
