import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { MainUIBottomKeyName } from '#app/game/main-ui/bottom-keys';
import type { AnyView } from '#framework/ui/ui-base';

/** Shows a page between the top and bottom bars, and highlights the button of the guild. */
export function standBetweenBars(page: AnyView): void {
  const { CtrlMainUI } = DI.CtrlMgr;
  CtrlMainUI.surround(page);
  CtrlMainUI.setTopUIVisible(true);
  DI.DIEvent.dispatchEvent(DIEventType.CALL_MAIN_BTN_EFF, MainUIBottomKeyName.Lol);
  page.whenLeft(() => DI.DIEvent.dispatchEvent(DIEventType.CALL_MAIN_BTN_EFF, MainUIBottomKeyName.City));
}
