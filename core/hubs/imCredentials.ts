import { chatApi } from '#/core/api/imservice/chat';
import { userTokenApi } from '#/core/api/newuser/userToken';
import { call } from '#/core/request/call';
import { createRefusal, type Outcome } from '#/core/request/outcome';
import type { ImTokens } from './imConnection';

/** The two tokens with which a client connects. Each is fetched once. */
export class ImCredentials {
  /** Hides errors of the token requests. Set while the user isn't waiting for them. */
  isSilent = false;
  private userToken: string | undefined;
  private chatToken: string | undefined;

  async getUserToken(): Promise<Outcome<string>> {
    if (!this.userToken) {
      const answer = await call(userTokenApi.userToken, undefined, { isSilent: this.isSilent });
      if (!answer.ok) return answer;
      this.userToken = answer.data?.UserToken;
    }
    return this.userToken ? { ok: true, data: this.userToken } : createRefusal('');
  }

  private async getChatToken(): Promise<string | undefined> {
    if (!this.chatToken) {
      const answer = await call(chatApi.chatToken, undefined, { isSilent: this.isSilent });
      if (answer.ok) this.chatToken = answer.data?.ChatToken;
    }
    return this.chatToken;
  }

  /** Returns `undefined` if a token is missing. */
  async fetch(): Promise<ImTokens | undefined> {
    const [userToken, chatToken] = await Promise.all([this.getUserToken(), this.getChatToken()]);
    return userToken.ok && chatToken ? { userToken: userToken.data, chatToken } : undefined;
  }

  forget() {
    this.userToken = undefined;
    this.chatToken = undefined;
  }
}
