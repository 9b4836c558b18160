import { DI } from '#app/controller/di';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';

/** Shows a jump's button on a row, or what the player needs to unlock it. */
export function showJump(row: Component, way: number, go: () => void): void {
  const { jumpClass } = DI.Ref.RefMgrgetAwayRef.getRef('id', way) ?? {};
  const lock = jumpClass ? DI.ModelMgr.ModelTask.checkOpen(jumpClass, false, true, true) : '';
  row.tm('lb_lock').text = FW.G_W(lock);
  row.setSelectedPage('解锁', !lock);
  row.tm('btn_goto').setClick(go);
}
