import { get, service } from '#/core/api/service';

/** What a chat link leads to. */
export interface ChatLinkCheck {
  /** The group of the two users; empty when there is none. */
  GroupId?: string;
  /** 1, as a number or a text, when the user may write. */
  IsEnable?: string | number;
  /** The other user's nickname. */
  Nickname?: string;
}

export const chatLinksApi = service('newuser', {
  check: get<{ linkUrl: string }, ChatLinkCheck | null>('/Api/IMDialogSetting/UserCenter/LinkAddressIsEnble'),
});
