import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { LayerOrder } from '#framework/ui/layer-order';
import { baseType } from '../map/city-tile';
import { showWall } from './wall-panel';

/** City of another camp, by its `refId`: the level of its wall, and a button to attack it. */
export class CaptureCityOtherCity extends GameLayerProxy<number> {
  override getUIClass = () => LayerCaptureCityOtherCity;
  override getUrl = () => 'ui://攻城掠地2/组件_攻城掠地2_敌方城池';
  override getSortOrder = () => LayerOrder.OneLevel;
}

class LayerCaptureCityOtherCity extends GameLayer<CaptureCityOtherCity> {
  override readonly tables = ['cityRef', 'cityTypeRef', 'cityWallRef'] as const;
  override readonly closesForOthers = true;

  override init(): void {
    // Shows the cached city at once. `load` then requests the current state of its wall.
    const known = DI.ModelMgr.ModelCaptureCity.getCityInfoById(this.proxy.initParams);
    if (known) showWall(this.com, known);
    this.com.tm('btn_attack').setClick(this.attack, this);
  }

  override enter(): void {
    this.listen(DI.Net, 'reconnectOK', this.unload);
    void this.load();
  }

  private async load(): Promise<void> {
    const city = await DI.ModelMgr.ModelCaptureCity.requestCityItemInfo(this.proxy.initParams);
    if (city && this.isValid) showWall(this.com, city);
  }

  private attack(): void {
    const city = this.proxy.initParams;
    if (DI.Ref.RefMgrcityRef.getRef('refId', city)?.type === baseType) DI.showTipFW('无法进攻大本营');
    else if (DI.CtrlMgr.CtrlCaptureCity!.openLayerCaptureCityAttack(city)) this.unload();
  }
}
