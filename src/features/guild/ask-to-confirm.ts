import { DI } from '#app/controller/di';

/** Shows a confirmation dialog with rich text. */
export function askToConfirm(tip: string, rightCallback: () => unknown): void {
  DI.CtrlMgr.CtrlTip.showPanelTip({ tip, isRich: true, isDouble: true, rightCallback });
}
