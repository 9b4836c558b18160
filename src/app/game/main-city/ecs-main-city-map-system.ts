import { ECSSystem } from '#framework/ecs/ecs-system';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { DI } from '../../controller/di';
import { MainCityUiType } from './main-city-ui-type';

/** Shows the city. */
export class ECSMainCityMapSystem extends ECSSystem {
  static override __cname = 'ECSMainCityMapSystem';

  private city: Component | undefined;

  override async loadAsync(): Promise<void> {
    await FW.UIPackageMgr.loadByPkgNameAsync('主界面');
  }

  /** Puts the city into a component as large as the display. */
  loadMap(stage: Component): void {
    this.city = FW.UIPackageMgr.createCom('ui://主界面/组件_主城_静景');
    this.city?.toFullCenterParent(stage);
    DI.CtrlMgr.CtrlMainCity.mianCityUiType = MainCityUiType.City;
  }

  override unload(): void {
    if (this.city) FW.UIPackageMgr.deleteObject(this.city);
    this.city = undefined;
  }
}
