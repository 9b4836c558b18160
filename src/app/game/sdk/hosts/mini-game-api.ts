/*
 * Describes the mini-game host's functions to the type checker and gives the adapters one way to
 * reach them. `miniGameApi` finds the host, and `askHost` turns a function that answers through
 * callbacks into a promise. The remaining types describe questions, answers and listeners, with
 * functions that a host may lack marked optional so that callers have to handle their absence.
 */
import { findMiniGameHost, type HostSystemInfo, type MiniGameHost } from '#platform/host/mini-game-host';
import { ask } from '../ask';
import type { RecorderManager } from './game-recorder';

/**
 * Both fields are optional, so code that tells errors apart by `errNo` needs a branch for unknown
 * ones, as `shareClip` has.
 */
export interface HostError {
  errMsg?: string;
  errNo?: number;
}

/** Callbacks of a host's function. */
export interface HostAnswer<Answer = unknown> {
  success?(answer: Answer): void;
  fail?(error: HostError): void;
  complete?(): void;
}

/**
 * Question and callbacks travel in a single object. That is why callers of `askHost` spread the
 * callbacks into it, as in `{ scene: 'sidebar', ...answer }`.
 */
type HostCall<Question = object, Answer = unknown> = (question: Question & HostAnswer<Answer>) => void;

export interface LaunchOptions {
  path?: string;
  scene?: string | number;
  query?: Record<string, string>;
  shareTicket?: string;
  referrerInfo?: { appId?: string; extraData?: unknown };
  refererInfo?: unknown;
  showFrom?: unknown;
}

/** How a shared game or clip appears to others. */
interface Share extends HostAnswer {
  title: string;
  imageUrl?: string;
  query?: string;
  channel?: string;
  extra?: object;
}

/** Dialog of the host. */
interface Modal {
  title: string;
  content: string;
  showCancel?: boolean;
  cancelText?: string;
  cancelColor?: string;
  confirmText?: string;
  confirmColor?: string;
}

/**
 * `applyUpdate` belongs after `onUpdateReady` has fired; `offerUpdate` calls it once the player
 * has agreed.
 */
export interface UpdateManager {
  onCheckForUpdate(listener: (answer: { hasUpdate: boolean }) => void): void;
  onUpdateReady(listener: () => void): void;
  onUpdateFailed(listener: () => void): void;
  applyUpdate(): void;
}

/**
 * Functions of mini-game hosts beyond those that the platform layer needs. Any of them may be missing, especially in
 * older versions.
 */
export interface MiniGameApi extends MiniGameHost {
  setKeepScreenOn?: HostCall<{ keepScreenOn: boolean }>;
  onMemoryWarning?(listener: () => void): void;
  getLaunchOptionsSync?(): LaunchOptions;
  getNetworkType?: HostCall<object, { networkType: string }>;
  getSystemInfo?: HostCall<object, HostSystemInfo>;
  setStorageSync?(key: string, value: unknown): void;
  getUpdateManager?(): UpdateManager;
  /**
   * `confirm` may be missing from the answer, which the update dialogs treat as a refusal.
   */
  showModal?: HostCall<Modal, { confirm?: boolean }>;
  openCustomerServiceConversation?: HostCall<{ sendMessageTitle: string }>;
  showShareMenu?: HostCall<{ withShareTicket?: boolean; menus: string[] }>;
  onShareAppMessage?(provide: () => Share): void;
  shareAppMessage?(share: Share): void;

  // Only Douyin
  onShow?(listener: (options: object) => void): void;
  showToast?(toast: { title: string; icon: string }): void;
  addShortcut?: HostCall;
  checkShortcut?: HostCall<object, { status?: { exist?: boolean } }>;
  checkScene?: HostCall<{ scene: string }, { isExist?: boolean }>;
  navigateToScene?: HostCall<{ scene: string }>;
  getGameRecorderManager?(): RecorderManager;
}

/**
 * Without a host this returns an empty object, so `miniGameApi().showToast?.(…)` does nothing
 * instead of throwing.
 */
export function miniGameApi(): MiniGameApi {
  return findMiniGameHost() ?? {};
}

/** Wraps a host's function with callbacks in a promise. */
export function askHost<Answer>(question: (answer: HostAnswer<Answer>) => unknown): Promise<Answer> {
  // `complete` is not passed on, as `success` or `fail` settles the promise. If the question skips
  // a missing function through `?.`, neither of them runs.
  return ask((success, fail) => question({ success, fail }));
}
