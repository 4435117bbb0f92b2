/** The unread count of one chat business. */
export interface BusinessUnreadCount {
  BusinessId: string;
  Count: number;
}

/** The one message type with a meaning of its own; every other carries a `BusinessUnreadCount`. */
export enum PushMessageType {
  GoodsConsultation = 11,
}

/** The argument of the hub event "freeMsg", once parsed. `Content` is a JSON text in its turn. */
export interface PushSocketMessage {
  Type: number;
  Content: string;
}
