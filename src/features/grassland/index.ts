/*
 * Creates the proxies of the grassland's six screens together with the controller, but loads a
 * screen only when it is asked for. The controller registers itself when this module is imported,
 * so the import has to come before its first use.
 */
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { GrasslandBuyCard } from './grassland-buy-card';
import { GrasslandMain } from './grassland-main';
import { GrasslandMiJing } from './grassland-mi-jing';
import { GrasslandRankMain } from './grassland-rank-main';
import { GrasslandReward } from './grassland-reward';
import { GrasslandRob } from './grassland-rob';

/** Controller of the grassland and its hidden valleys. */
export class CtrlGrassland extends CtrlBehavior {
  /**
   * Being declared only, this narrows the type of the inherited field and creates no new one that
   * would hide its value.
   */
  declare static readonly instance: CtrlGrassland;

  readonly grasslandMain = this.createUI(GrasslandMain);
  readonly grasslandMiJing = this.createUI(GrasslandMiJing);
  /**
   * Has no method for opening it here; the reward screen loads it directly.
   */
  readonly grasslandBuyCard = this.createUI(GrasslandBuyCard);
  readonly grasslandRankMain = this.createUI(GrasslandRankMain);
  readonly grasslandReward = this.createUI(GrasslandReward);
  readonly grasslandRob = this.createUI(GrasslandRob);

  openLayerGrasslandMain(): void {
    this.grasslandMain.load();
  }

  openLayerGrasslandMiJing(): void {
    this.grasslandMiJing.load();
  }

  openLayerGrasslandRankMain(): void {
    this.grasslandRankMain.load();
  }

  openLayerGrasslandReward(): void {
    this.grasslandReward.load();
  }

  openLayerGrasslandRob(): void {
    this.grasslandRob.load();
  }

  /** Called when the player goes back to the city. */
  closeGrassland(): void {
    this.closeScreens();
  }
}

DI.CtrlMgr.initCtrl(CtrlGrassland);

/**
 * Makes the controller known to the type of the manager. This has no effect at run time.
 */
declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlGrassland: CtrlGrassland;
  }
}
