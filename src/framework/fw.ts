import { adjustViewFullPhone } from './full-phone';
import { FWEventCenter } from './fw-event-center';
import { Log } from './log';
import { NetSocket } from './net-socket';
import { Pool } from './pool';
import { ScriptObject } from './script-object';
import { Task } from './task';
import { Timer } from './timer';
import type { AnyView } from './ui/ui-base';

/** Milliseconds between two trims of the pools, and the number of idle objects that each pool keeps. */
const poolInterval = 3000;
const poolKeep = 3;

/** The part of the client's cache that the framework uses. */
interface FWCache {
  removeEventCallerAllCache(caller: object): void;
}

/**
 * Access to all services of the framework. The application replaces the functions for tips, loading masks and tables;
 * until then they do nothing.
 *
 * A service that builds on this class registers itself when its file loads, and declares its type:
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
  /** Shows the loading mask under a key. It closes by itself after `autoRemove` milliseconds, if given. */
  static showLoading: (key: string, autoRemove?: number) => void = () => {};

  /** Removes the loading mask of a key, or of all keys. */
  static removeLoading: (key?: string, all?: boolean) => void = () => {};

  /** Shows a floating tip. */
  static showTip: (text: string) => void = () => {};

  /** Offers the player a restart, after an update of the client or when the browser can't import its files any more. */
  static askToRestart: () => void = () => {};

  /** Loads reference tables. Returns false if one of them didn't load. */
  static preloadTables: (names: readonly string[]) => Promise<boolean> = async () => true;

  /** Registers a screen that closes when the player opens another feature. */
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

  /** Called once at the start, after the cache is set. */
  static async init(): Promise<void> {
    ScriptObject.scriptObjectDestroy = object => {
      NetSocket.msgEventProxy.removeCallerListener(object);
      FW.CacheMgr?.removeEventCallerAllCache(object);
    };
    if (FW.poolTimer) return;
    FW.poolTimer = Timer.getTimer(FW.timeUpdate, undefined, poolInterval, -1);
    FW.poolTimer.start();
  }

  /** Every text that a player reads passes through here, so that it can be translated. */
  static G_W(text: string): string {
    return text;
  }

  /** Trims the idle objects of every pool. */
  static timeUpdate(): void {
    for (const pool of Pool.tmPool.values()) pool.clear(poolKeep);
  }
}
