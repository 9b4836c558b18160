/*
 * Registers the controller that opens and closes the event's main screen, and adds it to the type
 * of `DI.CtrlMgr`. Importing the module is enough, because `initCtrl` runs at load time.
 */
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import type { ActGodBeastPage } from './event';
import { GodBeastMain } from './main';

/** Controller of the board event of the beast 辟邪. */
export class CtrlGodBeast extends CtrlBehavior {
  declare static readonly instance: CtrlGodBeast;

  readonly main = this.createUI(GodBeastMain);

  openMain(page?: ActGodBeastPage): void {
    this.main.load(page);
  }

  closeMain(): void {
    // Closing a screen that isn't loaded does nothing.
    if (this.main.isLoad) this.main.unload();
  }
}

DI.CtrlMgr.initCtrl(CtrlGodBeast);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlGodBeast: CtrlGodBeast;
  }
}
