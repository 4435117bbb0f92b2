import { version } from '#/package.json';

export const applicationId = 'com.velmora.app';
export const nativeApplicationVersion = version;
export const nativeBuildVersion = '328';
export const getAndroidId = () => '9774d56d682e549c';
export const getIosIdForVendorAsync = async () => '68753A44-4D6F-1226-9C60-0050E4C00067';
