import { device } from '#/core/platform/device';

export const AppScheme = 'veltrade';
export const BuildVersion = '328';
export const BundleVersion = device.os === 'ios' ? '2.0.0' : '4.0.0';
export const ClientType = device.os === 'web' ? '1' : '3';
export const ISWAP = device.os === 'web' ? 'true' : 'false';
