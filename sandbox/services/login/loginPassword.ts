import { loginPasswordApi } from '#/core/api/login/loginPassword';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';

const ALREADY_SET = 1;

export const loginPassword = serve(loginPasswordApi, {
  isSet: signedIn((_, { user }) => (user.password ? refuse('已设置登录密码', ALREADY_SET, true) : false)),
});
