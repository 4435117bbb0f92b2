import { BuildVersion } from '#/core/constants/build';
import { device } from './device';

const generateUserAgent = () =>
  ['Velmora', device.version, device.systemName, device.systemVersion, `v${BuildVersion}`, device.model].join(
    ',',
  );

// A header takes ASCII only, and some phones have a Chinese model name.
export const userAgentHeader: Record<string, string> = {
  'user-agent': generateUserAgent().replace(/[^ -~]/gu, encodeURIComponent),
};
