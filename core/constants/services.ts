import { Platform } from 'react-native';
import { SERVICE_NAMES, type ServiceName } from '#/core/api/service';
import { gatewayUrl, platformDomain } from './settings';

export interface Service {
  name: ServiceName;
  /** What a child token is issued for. It is the same on every build. */
  host: string;
  /** What a request's path is appended to. */
  base: string;
  ChildTokenKey: string;
}

export function serviceNamed(name: ServiceName): Service {
  const host = `${name}.${platformDomain}`;
  const base = Platform.OS === 'web' ? `${gatewayUrl}/${name}` : `https://${host}`;
  return { name, host, base, ChildTokenKey: `${host}-Token` };
}

export const SERVICES = SERVICE_NAMES.map(serviceNamed);

/** Finds a service by an address under its base, its bare host or its name. The query is ignored. */
export function serviceAt(address: string): Service | undefined {
  const location = address.replace(/[?#].*/s, '');
  return SERVICES.find(
    ({ name, host, base }) => location === name || location === host || `${location}/`.startsWith(`${base}/`),
  );
}

const baseOf = (name: ServiceName) => serviceNamed(name).base;

/** For the few addresses that are put together by hand. A declared endpoint knows its own base. */
export const baseUrls = {
  loginBaseUrl: baseOf('login'),
  bindBaseUrl: baseOf('thirdbind'),
  newuserBaseUrl: baseOf('newuser'),
  securityVerifyUrl: baseOf('securityverify'),
  uploadURL: baseOf('upload'),
  GameBaseUrl: baseOf('game'),
  GoodBaseUrl: baseOf('goods'),
  OrderBaseUrl: baseOf('order'),
  NewPayUrl: baseOf('newpay'),
  PointBaseUrl: baseOf('point'),
  MissionBaseUrl: baseOf('mission'),
  MenuBaseUrl: baseOf('menu'),
  cmsBaseURL: baseOf('cms'),
  ADBaseUrl: baseOf('da'),
  StainfoBaseURL: baseOf('stainfo'),
  ConsultBaseUrl: baseOf('consult'),
  ImServiceBaseUrl: baseOf('imservice'),
  pushUrl: baseOf('velpush'),
  ReportBaseUrl: baseOf('report'),
  bxBaseURL: baseOf('bx'),
  FormBaseUrl: baseOf('form'),
  formBaseURL: baseOf('form'),
  MerchantBaseUrl: baseOf('merchant'),
  GiftBaseUrl: baseOf('gift'),
  PrizeBaseUrl: baseOf('prize'),
  HBBaseUrl: baseOf('hb'),
  tuiguangUrl: baseOf('tg'),
  ExceptionBaseUrl: baseOf('exception'),
  LuckydrawBaseUrl: baseOf('luckydraw'),
};
