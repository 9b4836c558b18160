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
 * The one object through which models, controllers and screens reach the services of the client:
 *
 * ```ts
 * DI.ModelMgr.ModelBag.getBagItemNum(id);
 * DI.DIEvent.dispatchEvent(DIEventType.GEM_LIST);
 * ```
 *
 * Every file can import it, since it imports no service itself. `createServices` fills it while the `app` bundle loads.
 */
export class DI {
  static readonly __cname = 'DI';

  // ---- The services. They stay the same for as long as the client runs.

  /** The reference tables. */
  declare static Ref: Ref;
  /** The records that the server keeps up to date. */
  declare static CacheMgr: CacheMgr;
  declare static GameStateMgr: GameStateMgr;
  declare static CtrlMgr: CtrlMgr;
  /** The connection to the game server. */
  declare static Net: Net;
  /** The connections to servers that groups of servers play on. */
  declare static Net_Ladder: Net;
  declare static Net_Across: Net;
  declare static ModelMgr: ModelMgr;
  /** The built-in account service. */
  declare static SDkUti: SDKUtil;
  /** The channel that the client is published on. */
  declare static SDKMgr: SDKMgr;
  declare static DIEvent: DIEventCenter;
  /** Timers of code that has no owner of its own. */
  declare static toolSet: ToolSet;

  // ---- What the start of the client sets

  static mainCom: AppMain | undefined;
  static manifestUrl = '';
  /** What the guide puts on the screen stands in here. */
  static guideRoot: Component | undefined;
  static readonly appCustomInfo = new AppCustomInfo();

  /** Called once at the start, when `mainCom` is set. */
  static init(): void {
    FW.CacheMgr = DI.CacheMgr;
  }

  // ---- Services of its own

  /** Shows a floating text that has been through `FW.G_W`. */
  static showTip(text: string): void {
    DI.CtrlMgr.CtrlTip.showTip(text);
  }

  /** Shows a floating text that has not been through `FW.G_W`. */
  static showTipFW(text: string): void {
    DI.showTip(FW.G_W(text));
  }

  /** Reports how far the player has come in starting the game. */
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

  /** A price as the channel writes it: "6元". */
  static changePayStr(amount: number): string {
    const { coinFix } = DI.ModelMgr.ModelPublicData.serverBackstageData;
    return coinFix ? StringUtil.format(coinFix, amount) : String(amount);
  }

  /** An amount in hundredths: "6.00" for 600. With `short` set, zeros at its end are left out. */
  static changePayStr2(amount: number, short = false): string {
    return StringUtil.numbebrToFloatStr(amount / 100, 2, short);
  }
}

/** The services in the order in which they are made. */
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
        `DI.${name} is not made yet. In an example or a test, open a DirectLine first. A constructor can only use the services before its own: ${services.join(', ')}.`,
      );
    },
    set(value: unknown) {
      Object.defineProperty(DI, name, { value, writable: true });
    },
  });
}
