import { CtrlBehavior } from '../ctrl-behavior';
import { NeiZhiDialog } from '../tip/nei-zhi-dialog';

/** Opens what the server wants the player to see of its events. */
export class CtrlNeiZhiDialog extends CtrlBehavior {
  static override __cname = 'CtrlNeiZhiDialog';
  declare static readonly instance: CtrlNeiZhiDialog;

  readonly LayerNeiZhiDialog = this.createUI(NeiZhiDialog);
}

declare module '../../controller/ctrl-mgr' {
  interface Controllers {
    CtrlNeiZhiDialog: CtrlNeiZhiDialog;
  }
}
