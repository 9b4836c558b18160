import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { NeiZhiDialog } from './nei-zhi-dialog';

/** Controller of the dialog in which the server announces events. */
export class CtrlNeiZhiDialog extends CtrlBehavior {
  declare static readonly instance: CtrlNeiZhiDialog;

  readonly LayerNeiZhiDialog = this.createUI(NeiZhiDialog);
}

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlNeiZhiDialog: CtrlNeiZhiDialog;
  }
}
