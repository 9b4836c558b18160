import { adjustViewFullPhone } from './full-phone';
import { FWEventCenter } from './fw-event-center';
import { Log } from './log';
import { NetSocket } from './net-socket';
import { Pool } from './pool';
import { ScriptObject } from './script-object';
import { Task } from './task';
import { Timer } from './timer';
import type { AnyView } from './ui/ui-base';

/** How often idle pooled objects are trimmed, in milliseconds, and how many of each pool stay. */
const poolInterval = 3000;
const poolKeep = 3;

/** What the framework needs of the client's cache. */
interface FWCache {
  removeEventCallerAllCache(caller: object): void;
}

/**
 * The one object through which the client reaches the framework. The application plugs in its tips,
 * loading masks and tables; until then these do nothing.
 *
 * A service that builds on this class puts itself here when its file loads, and adds its type:
 *
 * ```ts
 * declare module './fw' {
 *   namespace FW {
 *     let Http: Http;
 *   }
 * }
 * FW.Http = Http.instance;
 * ```
 */
export class FW {
  /** Shows the loading mask under a key, for `autoRemove` milliseconds when given. */
  static showLoading: (key: string, autoRemove?: number) => void = () => {};

  /** Removes the loading mask under a key, or all of them. */
  static removeLoading: (key?: string, all?: boolean) => void = () => {};

  /** Shows a floating tip. */
  static showTip: (text: string) => void = () => {};

  /** Offers the player a restart: for a newer client, or for files that the browser no longer imports. */
  static askToRestart: () => void = () => {};

  /** Loads reference tables before a screen shows what stands in them. Gives false when some did not load. */
  static preloadTables: (names: readonly string[]) => Promise<boolean> = async () => true;

  /** Closes a screen when the player turns to another feature. */
  static closeForOthers: (screen: AnyView) => void = () => {};

  static readonly resPath = 'res/';
  static readonly refPath = 'ref/';
  static readonly Task = Task.instance;
  static readonly FWEvent = FWEventCenter.instance;
  static readonly Log = Log.instance;
  static readonly ignoreShowloadingNet: string[] = [];

  static CacheMgr: FWCache | undefined;
  static poolTimer: Timer | undefined;

  static readonly adjustViewFullPhone = adjustViewFullPhone;

  /** Called once at start, when the cache is set. */
  static async init(): Promise<void> {
    ScriptObject.scriptObjectDestroy = object => {
      NetSocket.msgEventProxy.removeCallerListener(object);
      FW.CacheMgr?.removeEventCallerAllCache(object);
    };
    if (FW.poolTimer) return;
    FW.poolTimer = Timer.getTimer(FW.timeUpdate, undefined, poolInterval, -1);
    FW.poolTimer.start();
  }

  /** Every text that a player reads passes through here. */
  static G_W(text: string): string {
    return text;
  }

  /** Trims the idle objects of every pool. */
  static timeUpdate(): void {
    for (const pool of Pool.tmPool.values()) pool.clear(poolKeep);
  }
}
