/*
 * Resolves a chat link for the signed-in user into its group, the other side's name and a '1' or
 * '0' for permission to write.
 */
import { chatLinksApi } from '#/core/api/newuser/chatLinks';
import { serve, signedIn } from '#/sandbox/gateway/handlers';

export const chatLinks = serve(chatLinksApi, {
  check: signedIn(({ linkUrl }, { world, user }) => {
    const { groupId, mayWrite, name } = world.recyclers.follow(user, linkUrl);
    return { GroupId: groupId, IsEnable: mayWrite ? '1' : '0', Nickname: name };
  }),
});
