import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { ResultLayer, ResultProxy } from '#app/game/battle/results/result-layer';

/** Sets up the two buttons of a result: back to the map, or leave the expedition for now. */
export function setExitButtons(result: ResultLayer<ResultProxy>): void {
  const { com } = result;
  com.tm('btn_backEpic').setClick(() => {
    result.unload();
    void DI.ModelMgr.ModelExpediton.comeBack();
  });
  com.tm('btn_confirm').setClick(() => {
    result.unload();
    DI.DIEvent.dispatchEvent(DIEventType.EXPEDITION_OUT_SELF);
  });
}
