/*
 * Owns the three pet screens and registers their controller when the module is loaded. The
 * declaration at the end only adds the type, so that `DI.CtrlMgr.CtrlPet` is known to the
 * compiler.
 */
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { PetMagicMain } from './pet-magic-main';
import { PetMain } from './pet-main';
import { PetSoul } from './pet-soul';

export class CtrlPet extends CtrlBehavior {
  declare static readonly instance: CtrlPet;

  readonly petMain = this.createUI(PetMain);
  readonly petMagicMain = this.createUI(PetMagicMain);
  readonly petSoul = this.createUI(PetSoul);

  /** Toggles the beasts' screens. Returns whether the main one was opened. */
  clickPet(): boolean {
    // One loaded screen of the two is enough to count as open.
    const isOpening = !this.petMain.isLoad && !this.petMagicMain.isLoad;
    if (isOpening) this.petMain.load();
    else this.petMagicMain.unload();
    return isOpening;
  }
}

DI.CtrlMgr.initCtrl(CtrlPet);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlPet: CtrlPet;
  }
}
