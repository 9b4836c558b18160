import { EngineMain } from '#engine/engine-main';
import type { UIObject } from '#platform/ui/ui-object';
import { Log } from './log';

/**
 * Moves a screen's content below the phone's notch: the child that stands for the notch grows to the notch's height
 * plus `extraHeight`, and the child that fills the rest shrinks by as much. Each child is adjusted only once.
 */
export function adjustViewFullPhone(view: UIObject | null | undefined, extraHeight = 0): void {
  if (!view) return;
  const needed = EngineMain.isNeedLiuHaiAdjust();
  Log.instance.log('开启适配刘海', needed);
  if (!needed) return;

  const height = EngineMain.liuhaiHeight + extraHeight;
  const notch = view.find('组件_通用_全面屏适配');
  if (notch && !notch.getUserData('isAdjustLiuHai')) {
    Log.instance.log('全面屏适配', view.name);
    notch.height = height;
    notch.setUserData({ isAdjustLiuHai: true });
  }
  if (!height) return;

  Log.instance.log('全面屏适配_延展');
  const rest = view.find('组件_通用_全面屏适配_延展');
  if (rest && !rest.getUserData('clientHitRelationOk')) {
    rest.height -= height;
    rest.setUserData({ clientHitRelationOk: true });
  }
}
