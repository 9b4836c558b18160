import type { SDKMgr } from '#app/game/sdk/sdk-mgr';
import type { SDKUtil } from '#app/game/sdk/sdk-util';
import type { CacheMgr } from '#app/net/cache-mgr';
import type { Net } from '#app/net/net';
import type { Ref } from '#app/ref/ref';
import type { GameStateMgr } from '#app/state/game-state-mgr';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { ToolSet } from '#framework/tool-set';
import type { AppMain } from '#main/app-main';
import type { Component } from '#platform/ui/component';
import { AppCustomInfo } from './app-custom-info';
import type { CtrlMgr } from './ctrl-mgr';
import type { DIEventCenter } from './di-event-center';
import type { ModelMgr } from './model-mgr';

/**
 * Service locator: models, controllers and screens reach all services of the client through it.
 *
 * ```ts
 * DI.ModelMgr.ModelBag.getBagItemNum(id);
 * DI.DIEvent.dispatchEvent(DIEventType.GEM_LIST);
 * ```
 *
 * Every file can import it, since it doesn't import any service itself. `createServices` fills it while the `app`
 * bundle loads.
 */
export class DI {
  static readonly __cname = 'DI';

  // ---- Services. They are never replaced while the client runs.

  /** Reference tables. */
  declare static Ref: Ref;
  /** The player's records that the server keeps up to date. */
  declare static CacheMgr: CacheMgr;
  declare static GameStateMgr: GameStateMgr;
  declare static CtrlMgr: CtrlMgr;
  /** Connection to the player's game server. */
  declare static Net: Net;
  /** Connections to servers that host contests between servers. */
  declare static Net_Ladder: Net;
  declare static Net_Across: Net;
  declare static ModelMgr: ModelMgr;
  /** Built-in account service. */
  declare static SDkUti: SDKUtil;
  /** SDK of the channel that the client is published on. */
  declare static SDKMgr: SDKMgr;
  declare static DIEvent: DIEventCenter;
  /** Timers for code without an owner of its own. */
  declare static toolSet: ToolSet;

  // ---- Set at startup

  static mainCom: AppMain | undefined;
  static manifestUrl = '';
  /** Container of everything that the guide shows. */
  static guideRoot: Component | undefined;
  static readonly appCustomInfo = new AppCustomInfo();

  /** Called once at startup, after `mainCom` is set. */
  static init(): void {
    FW.CacheMgr = DI.CacheMgr;
  }

  // ---- Helpers

  /** Shows a toast. The text must be translated already. */
  static showTip(text: string): void {
    DI.CtrlMgr.CtrlTip.showTip(text);
  }

  /** Translates a text and shows it as a toast. */
  static showTipFW(text: string): void {
    DI.showTip(FW.G_W(text));
  }

  /** Reports a milestone of the player's way into the game. */
  static submitCollect(milestone: string | undefined): void {
    if (milestone) DI.ModelMgr.ModelCollect.submitCollect(milestone);
  }

  static unschedule(callback: (() => void) | undefined): void {
    if (callback) DI.mainCom?.unschedule(callback);
  }

  static unscheduleAllCallbacks(): void {
    DI.mainCom?.unscheduleAllCallbacks();
  }

  static setGuideRootVisible(visible: boolean): void {
    if (DI.guideRoot) DI.guideRoot.visible = visible;
  }

  /** Formats a price with the channel's currency: "6元". */
  static changePayStr(amount: number): string {
    const { coinFix } = DI.ModelMgr.ModelPublicData.serverBackstageData;
    return coinFix ? StringUtil.format(coinFix, amount) : String(amount);
  }

  /** Formats an amount in fen: "6.00" for 600. With `short`, zeros at the end are dropped. */
  static changePayStr2(amount: number, short = false): string {
    return StringUtil.numbebrToFloatStr(amount / 100, 2, short);
  }
}

/** Services in the order in which they are created. */
const services = [
  'Ref',
  'CacheMgr',
  'GameStateMgr',
  'CtrlMgr',
  'Net',
  'Net_Ladder',
  'Net_Across',
  'ModelMgr',
  'SDkUti',
  'SDKMgr',
  'DIEvent',
  'toolSet',
] as const satisfies readonly (keyof typeof DI)[];

for (const name of services) {
  Object.defineProperty(DI, name, {
    configurable: true,
    get(): never {
      throw new Error(
        `DI.${name} is not made yet. In an example or a test, open a InProcessServer first. A constructor can only use the services before its own: ${services.join(', ')}.`,
      );
    },
    set(value: unknown) {
      Object.defineProperty(DI, name, { value, writable: true });
    },
  });
}
