/*
 * Owns one screen for each of three passes and loads the one asked for. Importing the module
 * registers the controller with `DI.CtrlMgr`, and the declaration at the end adds it to the
 * manager's type.
 */
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { BountyGem, BountyGodHero, BountyXuZhou } from './passes';

/** Controller of three features' passes. Each feature opens its own. */
export class CtrlBounty extends CtrlBehavior {
  declare static readonly instance: CtrlBounty;

  private readonly godHero = this.createUI(BountyGodHero);
  private readonly xuZhou = this.createUI(BountyXuZhou);
  private readonly gem = this.createUI(BountyGem);

  openLayerBountyGodHero(): void {
    this.godHero.load();
  }

  openLayerBountyXuZhou(): void {
    this.xuZhou.load();
  }

  openLayerBountyGem(): void {
    this.gem.load();
  }
}

DI.CtrlMgr.initCtrl(CtrlBounty);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlBounty: CtrlBounty;
  }
}
