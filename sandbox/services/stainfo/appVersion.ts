/*
 * Answers the version check for both platforms from the storefront's `storeBuild`; only the
 * download address differs between them.
 */
import { type AppVersionInfo, appVersionApi } from '#/core/api/stainfo/appVersion';
import { addressOf } from '#/sandbox/addresses';
import { serve } from '#/sandbox/gateway/handlers';
import type { World } from '#/sandbox/world/world';

const ANCIENT = '1.0.0';
const NEWEST = '5.2.0';

/**
 * 'current' reports version 1.0.0 and the other builds 5.2.0. 'too-old' raises the version code to
 * 5.2.0 too, and 'forced' turns the update flag from 0 to 1.
 */
const newest = ({ storefront: { storeBuild } }: World, path: string): AppVersionInfo => ({
  AppVersion: storeBuild === 'current' ? ANCIENT : NEWEST,
  AppVersionCode: storeBuild === 'too-old' ? NEWEST : ANCIENT,
  AppForceUpdate: Number(storeBuild === 'forced'),
  AppDownloadUrl: addressOf('m', path),
  AppExplain: '1. 账号交易支持永久包赔\n2. 订单聊天可以发送视频\n3. 商品列表加载更快',
});

export const appVersion = serve(appVersionApi, {
  android: (_, { world }) => newest(world, '/download/velmora.apk'),
  ios: (_, { world }) => newest(world, '/#/app_down'),
});
