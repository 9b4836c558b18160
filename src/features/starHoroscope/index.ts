/*
 * Creates the screens of the feature and offers methods to open them, through which other code
 * reaches them as `DI.CtrlMgr.CtrlStarHoroscope`. Importing the module registers the controller as
 * a side effect, and the declaration at the end adds its type to the manager.
 */
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import { ServerGroupType } from '#app/enum/server-group';
import { reliefSlot } from '#app/game/hero/formation/line-up';
import { isOwn } from '#app/game/hero/hero-order';
import { uncoverLatest } from '#app/utils/opened-screens';
import { StarsBattleMain } from './challenge/stars-battle-main';
import { StarHoroscopeMain } from './destiny/star-horoscope-main';
import { StarHeroGirl, type StarReliefChoice } from './formation/star-hero-girl';
import { maxOwnHeroes } from './formation/star-line-up';
import { StarsBattleFormation } from './formation/stars-battle-formation';
import { StarsAllianceHall } from './hall/stars-alliance-hall';

/** Stars of the player's destiny, and the guardian battles of three-player teams. */
export class CtrlStarHoroscope extends CtrlBehavior {
  /**
   * `declare` narrows the inherited type without emitting a field, which could otherwise hide the
   * base class's value.
   */
  declare static readonly instance: CtrlStarHoroscope;

  readonly starHoroscopeMain = this.createUI(StarHoroscopeMain);
  readonly starsBattleMain = this.createUI(StarsBattleMain);
  readonly starsAllianceHall = this.createUI(StarsAllianceHall);
  readonly starsBattleFormation = this.createUI(StarsBattleFormation);
  readonly starHeroGirl = this.createUI(StarHeroGirl);

  openLayerStarHoroscope(): void {
    this.starHoroscopeMain.load();
  }

  /** Opens the guardian battles above other dialogs, since links in the chat lead here. Resumes a running battle. */
  openLayerStarBattle(): void {
    // The screen is loaded in the callback, so it doesn't open before the server group has been
    // joined.
    void this.callLogin(() => {
      this.starsBattleMain.load();
      void uncoverLatest();
      DI.CtrlMgr.CtrlBattle.battleMgr.checkIsCombatPeakDuel(enumBattleType.xingchentiaozhan);
    }, ServerGroupType.xingchenmingge);
  }

  openLayerStarAllianceHall(): void {
    this.starsAllianceHall.load();
  }

  openLayerStarsBattleFormation(): void {
    this.starsBattleFormation.load();
  }

  openLayerStarsHeroGirl([heros, relief, lineUp]: StarReliefChoice): void {
    // Leaves out the relief, whose location is `reliefSlot + 1`, because the selection replaces
    // him. With one own fighter and an own relief the count is 1, and another own hero may take
    // the slot. With two own fighters it is 2, and own heroes are refused, while a relief lent by
    // another member stays selectable.
    const own = lineUp.filter(placed => placed.location <= reliefSlot && isOwn(placed));
    this.starHeroGirl.load({
      heros,
      temp_relief: relief,
      refuse: hero => (isOwn(hero) && own.length >= maxOwnHeroes ? '上阵已满' : undefined),
    });
  }

  /** Joins a server group, then calls back. */
  callLogin(callback: () => void, group: ServerGroupType): Promise<void> {
    return DI.ModelMgr.ModelServer.checkAcross(callback, group);
  }
}

// Runs when the module is imported, so the controller isn't registered before that.
DI.CtrlMgr.initCtrl(CtrlStarHoroscope);

declare module '#app/controller/ctrl-mgr' {
  // Merges into the manager's interface for the type checker and has no effect at run time.
  interface Controllers {
    CtrlStarHoroscope: CtrlStarHoroscope;
  }
}
