import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { PetMagicMain } from './pet-magic-main';
import { PetMain } from './pet-main';
import { PetSoul } from './pet-soul';

/** The divine beasts. */
export class CtrlPet extends CtrlBehavior {
  declare static readonly instance: CtrlPet;

  readonly petMain = this.createUI(PetMain);
  readonly petMagicMain = this.createUI(PetMagicMain);
  readonly petSoul = this.createUI(PetSoul);

  /** Opens the beasts, or closes their illusions. Gives whether the beasts were opened. */
  clickPet(): boolean {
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
