import { DI } from '#app/controller/di';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';

/** Shows on a row the key to a way of `getAwayRef`, or what still closes that way. */
export function showWay(row: Component, way: number, go: () => void): void {
  const { jumpClass } = DI.Ref.RefMgrgetAwayRef.getRef('id', way) ?? {};
  const lock = jumpClass ? DI.ModelMgr.ModelTask.checkOpen(jumpClass, false, true, true) : '';
  row.tm('lb_lock').text = FW.G_W(lock);
  row.setSelectedPage('解锁', !lock);
  row.tm('btn_goto').setClick(go);
}
