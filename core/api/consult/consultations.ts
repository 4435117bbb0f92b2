import { get, service } from '#/core/api/service';

/** One of a user's dialogs about goods. */
export interface ConsultDialogRow {
  /** The goods number. */
  RelateId: string;
  DialogId: string;
  /** The user's id at customer service. */
  UserId: string;
  Appid: string;
  MemberUnReadTotal?: number;
  LastContent?: string;
  /** "MM/DD/YYYY HH:mm:ss" */
  LastActiveTime?: string;
}

export const consultationsApi = service('consult', {
  recent: get<{ appid: string }, ConsultDialogRow[] | null>('/Api/CustomerDialogSource/GetAllRecntDialog'),
  /** Hides a dialog from the list until it gets a new message. */
  hide: get<{ dialogId: string; memberid: string; appId: string }>(
    '/Api/CustomerDialogSource/MemberHideDialog',
  ),
});
