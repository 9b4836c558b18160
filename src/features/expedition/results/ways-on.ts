import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { ResultLayer, ResultProxy } from '#app/game/battle/results/result-layer';

/** Lets the keys of a result lead back onto the map, or away from it until another time. */
export function showWaysOn(result: ResultLayer<ResultProxy>): void {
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
