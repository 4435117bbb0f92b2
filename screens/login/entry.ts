/*
 * Gathers the screens of the login area into one map from route name to component. It holds no
 * logic of its own.
 */
import type { AreaScreens } from '#/core/navigation/routes';
import { CodeLoginInputCode } from './code-entry/CodeLoginInputCode';
import { FindPwdByIdCard } from './id-card/FindPwdByIdCard';
import { Login } from './login/Login';
import { OneKeyLogin } from './OneKeyLogin';
import { FindPassword } from './recovery/FindPassword';
import { FindPasswordChooseWay } from './recovery/FindPasswordChooseWay';
import { FindPasswordFirst } from './recovery/FindPasswordFirst';
import { FindPasswordSetNewPassword } from './recovery/FindPasswordSetNewPassword';
import { FindPasswordVerify } from './recovery/FindPasswordVerify';
import { PasswordLoginWay } from './recovery/PasswordLoginWay';
import { SetLoginPassword } from './SetLoginPassword';
import { LoginVerifyChooseWay } from './second-step/LoginVerifyChooseWay';
import { LoginVerifySecondStep } from './second-step/LoginVerifySecondStep';
import { ThirdLoginBindPhone } from './ThirdLoginBindPhone';

/**
 * The shorthand makes the imported name the route's name, so renaming an import here also renames
 * the route that callers such as `navigateTo('LoginVerifyChooseWay')` rely on. The annotation has
 * the compiler compare the map with what the area expects.
 */
export const screens: AreaScreens<'login'> = {
  Login,
  OneKeyLogin,
  ThirdLoginBindPhone,
  CodeLoginInputCode,
  SetLoginPassword,
  LoginVerifyChooseWay,
  LoginVerifySecondStep,
  PasswordLoginWay,
  FindPassword,
  FindPwdByIdCard,
  FindPasswordFirst,
  FindPasswordChooseWay,
  FindPasswordVerify,
  FindPasswordSetNewPassword,
};
