import { DI } from '#app/controller/di';

/** Asks the player something in rich text, and goes on if he agrees. */
export function ask(tip: string, rightCallback: () => unknown): void {
  DI.CtrlMgr.CtrlTip.showPanelTip({ tip, isRich: true, isDouble: true, rightCallback });
}
