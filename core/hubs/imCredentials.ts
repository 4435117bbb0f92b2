import { chatApi } from '#/core/api/imservice/chat';
import { userTokenApi } from '#/core/api/newuser/userToken';
import { call } from '#/core/request/call';
import type { ImTokens } from './imConnection';

/** The two tokens with which a client connects. Each is fetched once. */
export class ImCredentials {
  /** Set while nobody waits for them: a token that does not come is no news then. */
  isSilent = false;
  private userToken: string | undefined;
  private chatToken: string | undefined;

  async getUserToken(): Promise<string | undefined> {
    if (!this.userToken) {
      const answer = await call(userTokenApi.userToken, undefined, { isSilent: this.isSilent });
      if (answer.ok) this.userToken = answer.data?.UserToken;
    }
    return this.userToken;
  }

  private async getChatToken(): Promise<string | undefined> {
    if (!this.chatToken) {
      const answer = await call(chatApi.chatToken, undefined, { isSilent: this.isSilent });
      if (answer.ok) this.chatToken = answer.data?.ChatToken;
    }
    return this.chatToken;
  }

  /** Nothing when one of them cannot be had. */
  async fetch(): Promise<ImTokens | undefined> {
    const [userToken, chatToken] = await Promise.all([this.getUserToken(), this.getChatToken()]);
    return userToken && chatToken ? { userToken, chatToken } : undefined;
  }

  forget() {
    this.userToken = undefined;
    this.chatToken = undefined;
  }
}
