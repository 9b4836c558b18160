/*
 * Creates the arena's screens and offers the methods with which other code opens them. Loading the
 * module registers the controller together with the screens found in its subfolders, so
 * `getCCtrlArena` can hand it out afterwards.
 */
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import type { FoundScreens } from '#app/controller/added-screens';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { closeIfOpen } from '#app/utils/close-if-open';
import { ArenaBattleMain } from './arena-battle-main';
import { ArenaMain, arenaType } from './arena-main';
import { ArenaRecord } from './arena-record';
import { ArenaShopPurchase } from './arena-shop-purchase';

/** Controller of the arena. `tournament/screens.ts` adds the tournament's screens and the methods that open them. */
export class CtrlArena extends CtrlBehavior {
  declare static readonly instance: CtrlArena;

  private readonly _arenaMain = this.createUI(ArenaMain);
  private readonly _arenaRecord = this.createUI(ArenaRecord);
  private readonly _arenaBattleMain = this.createUI(ArenaBattleMain);
  /** Sells arena tickets. */
  readonly arenaShop = this.createUI(ArenaShopPurchase);

  openArena(page = arenaType.Challenge): void {
    this._arenaMain.load(page);
  }

  closeArena(): void {
    closeIfOpen(this._arenaMain);
  }

  openRecord(): void {
    this._arenaRecord.load();
  }

  /** @param kind - 0 for the arena's top three, 1 for the tournament's */
  openGoodPlayer(kind = 0): void {
    if (kind !== 1) {
      this._arenaBattleMain.load(kind);
      return;
    }
    const record = DI.CacheMgr.getCmdDisplayVO(eCARD_FUNCTION_TYPE.jiuzhouzhulucs);
    // Picks the tournament between servers if its record is displayed, otherwise the one on the
    // player's server. This is set before the load, so the screen can already read it while
    // opening.
    DI.ModelMgr.ModelArenaJiuZhou.isCrossServer = !!record?.display;
    this.ArenaJiuZhouMain.load(1);
  }
}

/**
 * `eager` imports the modules together with this one, so the screens are at hand when `initCtrl`
 * runs. A new subfolder with a `screens.ts` is picked up without a change here.
 */
const screens: FoundScreens = import.meta.glob('./*/screens.ts', { eager: true, import: 'default' });
DI.CtrlMgr.initCtrl(CtrlArena, screens);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlArena: CtrlArena;
  }
}
