import { placeholder } from '../../controller/placeholder';
import { CtrlBehavior } from '../ctrl-behavior';

/** Helps the player on: explains features and shows how to grow stronger. */
export class CtrlNormal extends CtrlBehavior {
  static override __cname = 'CtrlNormal';
  declare static readonly instance: CtrlNormal;

  /** How heroes grow stronger. `load` takes the page to begin with. */
  readonly normalHeroStrongerMain = placeholder();
  private readonly infoDialog = placeholder();

  /** Explains a feature. The type is a key of the help texts. */
  showInfoDialog(type: string): void {
    this.infoDialog.load(type);
  }
}

declare module '../../controller/ctrl-mgr' {
  interface Controllers {
    CtrlNormal: CtrlNormal;
  }
}
