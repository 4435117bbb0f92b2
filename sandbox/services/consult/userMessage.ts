import { userMessageApi } from '#/core/api/consult/userMessage';
import { serve, signedIn } from '#/sandbox/gateway/handlers';

export const userMessage = serve(userMessageApi, {
  firstVisit: signedIn((_query, { user }) => ({ IsBlack: user.frozen?.consulting !== undefined })),
  unreadTotal: signedIn(() => 0),
});
