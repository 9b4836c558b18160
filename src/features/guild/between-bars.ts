import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { MainUIBottomKeyName } from '#app/game/main-ui/bottom-buttons';
import type { AnyView } from '#framework/ui/ui-base';

/** Frames a page with the top and bottom bars, and hides everything else of the home view while it is open. */
export function frameWithBars(page: AnyView): void {
  const { CtrlMainUI } = DI.CtrlMgr;
  CtrlMainUI.surround(page);
  CtrlMainUI.setTopUIVisible(true);
  DI.DIEvent.dispatchEvent(DIEventType.CALL_MAIN_BTN_EFF, MainUIBottomKeyName.Lol);
  page.onClose(() => DI.DIEvent.dispatchEvent(DIEventType.CALL_MAIN_BTN_EFF, MainUIBottomKeyName.City));
}
