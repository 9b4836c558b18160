import { CtrlBehavior } from '#app/base/ctrl-behavior';
import type { FoundScreens } from '#app/controller/added-screens';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { closeIfOpen } from '#app/utils/close-if-open';
import { ArenaBattleMain } from './arena-battle-main';
import { ArenaMain, arenaType } from './arena-main';
import { ArenaRecord } from './arena-record';
import { ArenaShopPurchase } from './arena-shop-purchase';

/** The arena. The tournament has a folder of its own, whose file `screens.ts` adds its screens and what opens them. */
export class CtrlArena extends CtrlBehavior {
  declare static readonly instance: CtrlArena;

  private readonly _arenaMain = this.createUI(ArenaMain);
  private readonly _arenaRecord = this.createUI(ArenaRecord);
  private readonly _arenaBattleMain = this.createUI(ArenaBattleMain);
  /** Sells what a fight costs. */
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

  /** @param kind - 0 for the champions of the arena, 1 for the tournament, which looks like another page of them */
  openGoodPlayer(kind = 0): void {
    if (kind !== 1) {
      this._arenaBattleMain.load(kind);
      return;
    }
    const record = DI.CacheMgr.getCmdDisplayVO(eCARD_FUNCTION_TYPE.jiuzhouzhulucs);
    DI.ModelMgr.ModelArenaJiuZhou.isCrossServer = !!record?.display;
    this.ArenaJiuZhouMain.load(1);
  }
}

const screens: FoundScreens = import.meta.glob('./*/screens.ts', { eager: true, import: 'default' });
DI.CtrlMgr.initCtrl(CtrlArena, screens);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlArena: CtrlArena;
  }
}
