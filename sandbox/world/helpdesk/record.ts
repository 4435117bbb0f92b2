import type { ServiceChatMessage } from '#/core/api/consult/serviceChat';
import { sandboxSettings } from '#/sandbox/settings';

/** Customer service keeps its general chat and those about goods apart. */
export const ServiceApp = {
  General: sandboxSettings.EXPO_PUBLIC_ROBOT_CHAT_APP_ID,
  Goods: sandboxSettings.EXPO_PUBLIC_GOODS_SERVICE_APP_ID,
} as const;

/** A user or a visitor, as customer service knows them. */
export interface Customer {
  id: string;
  name: string;
  /** Absent for a visitor. */
  userId?: string;
}

export interface ServiceDialog {
  id: string;
  appId: string;
  /** Empty in a general one. */
  goodsNum: string;
  customer: Customer;
  stage: 'robot' | 'queue' | 'agent' | 'ended';
  /** How many wait before the customer. */
  ahead: number;
  /** Numbered from 1 in `SerialNumber`, as they go out. */
  messages: ServiceChatMessage[];
  /** How many of an agent's messages the customer has not read. */
  unread: number;
  /** Listed among the customer's consultations. */
  isListed: boolean;
  lastActiveAt: string;
}
