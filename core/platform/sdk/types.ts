/** What the app asks of vendor SDKs and of its own native modules. */
import type { PermissionState } from '#/core/platform/permissionState';

/** Native modules return their codes as numbers or as texts. */
type Code = number | string;

/** What the one-key page reports. */
export interface OneKeyStatus {
  type?: number;
  code?: Code;
  /** JSON text whose `token` is the flash token (Android). */
  result?: string;
  /** The flash token (iOS). */
  token?: string;
  isAutonomously?: boolean;
}

/** The app's own data in a notification: as it is on Android, under `ExtraData` elsewhere. */
type PushCustom = Record<string, unknown> & { ExtraData?: Record<string, unknown> };

export interface SdkEvents {
  register: { deviceToken: string; custom?: PushCustom };
  remoteNotification: { clicked?: boolean; custom?: PushCustom };
  /** A notification handed over by the Android native part. */
  pushEvent: { param?: unknown };
  getOpenLoginAuthStatus: OneKeyStatus;
}

export type PermissionStatus = PermissionState | 'unavailable';

export interface HotUpdateInfo {
  appVersion: string;
  description: string;
  isMandatory: boolean;
}

type HotUpdateStatus = 'checking' | 'downloading' | 'installing' | 'upToDate' | 'installed';

export interface HotUpdateOptions {
  /**
   * Only for a package that the user has asked for. Called once the package has been fetched, since the user may have
   * begun something else meanwhile.
   */
  mayRestart?(): boolean;
  onStatus?(status: HotUpdateStatus): void;
}

export interface SharedPage {
  url: string;
  title?: string;
  description?: string;
  imageUrl?: string;
}

interface QQGrant {
  access_token?: string;
  code?: string;
  /** The app's id at QQ. */
  oauth_consumer_key?: string;
}

export interface Facilities {
  push: {
    /** Android: starts the native part's event bridge. */
    startBridge(): void;
    /** Android: starts the native push service. */
    init(): void;
    configure(options: Record<string, boolean | string>): void;
    start(): void;
  };
  nativeCrash: {
    initCrash(): void;
    initBuglyWithVersion(version: string): void;
  };
  /** The crash client for the script. Report through `crashReporter`, which removes secrets first. */
  scriptCrash: {
    init(options: Record<string, boolean | number | string>): void;
    captureException(error: { name: string; message: string; stack?: string }): void;
    traceScreen(routeName: string): void;
    setUser(user: { username: string }): void;
  };
  oneKey: {
    isAvailable(): boolean;
    protocolUrl(address: string | null): void;
    init(appId: string): Promise<unknown>;
    isMobileEnableNet(): Promise<boolean>;
    getPhoneInfo(): Promise<{ code?: Code }>;
    /** `onOtherWay` runs when the user leaves the one-key page for the login screen. */
    setAuthThemeConfig(isAutonomously: boolean, onOtherWay: () => void): void;
    openLoginAuth(flag: boolean, isAutonomously: boolean): void;
    clearScripCache(): void;
    finishAuthActivity(): void;
  };
  qq: {
    init(): void;
    isInstalled(): Promise<boolean>;
    /** `undefined` when the login failed or was cancelled. */
    login(scope: string): Promise<QQGrant | undefined>;
    share(page: SharedPage): void;
  };
  weChat: {
    registerApp(appId: string, universalLink: string): void;
    isInstalled(): Promise<boolean>;
    /** `undefined` when the authorisation failed or was cancelled. */
    authorize(scope: string, state: string): Promise<{ code?: string } | undefined>;
    /** Scene 0 is a chat, 1 is Moments. */
    share(page: SharedPage, scene: 0 | 1): void;
  };
  oaid: {
    isAvailable(): boolean;
    init(certificate: string): Promise<{ code?: Code }>;
    read(): Promise<string>;
  };
  launchAd: {
    init(configuration: { sourceType: number }): void;
    /** Settles when the advert is done. */
    showImage(configuration: Record<string, string | number>): Promise<void>;
  };
  badge: { initCleanPushNum(): void };
  /** An empty native interval, which keeps the script running while the app is in the background. */
  backgroundTimer: { start(intervalMs: number): void; stop(): void };
  /** `undefined` in a build without the channel module. */
  channel: { getChannelName(): Promise<string | undefined> };
  cache: {
    getAppCacheSize(): Promise<{ size: number | string; unit: string }>;
    clearAppCache(): Promise<void>;
  };
  grayScreen: { setEnabled(enabled: boolean): void };
  /** The national network identity app. */
  idCard: {
    isAvailable(): boolean;
    /** Answers one JSON text. */
    init(orgId: string, appId: string, bizSeq: string): Promise<string>;
  };
  /** Android: downloads a store build. The module must install only one with this app's id and signature. */
  appUpdate: { isAvailable(): boolean; requestWrite(address: string, version?: string): void };
  /** Over-the-air updates of the script. */
  hotUpdate: {
    markRunningCodeGood(): void;
    check(): Promise<HotUpdateInfo | undefined>;
    /**
     * Fetches a pending package, which takes effect at the next start. If `mayRestart` returns true, the app restarts
     * at once, and whatever is open is lost. Never rejects.
     */
    sync(options?: HotUpdateOptions): Promise<void>;
    /** Restarts the script if a package waits for that. */
    restartIfDue(): void;
  };
  notifications: {
    checkPermission(): Promise<PermissionStatus>;
    requestPermission(): Promise<PermissionStatus>;
  };
  splash: { hide(): void };
  app: { exit(): void };
}

export interface Sdk extends Facilities {
  /** Listens to an event of the native part; returns the function that stops listening. */
  on<Name extends keyof SdkEvents>(name: Name, listener: (event: SdkEvents[Name]) => void): () => void;
}

/** The facilities that every phone build has, whatever native modules it was given. */
export type SystemFacilities = Pick<Facilities, 'hotUpdate' | 'notifications' | 'splash' | 'app'>;
