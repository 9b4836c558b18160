/*
 * Shows the wall of one of the camp's own cities and lets the player spend stones on it. `show`
 * draws everything from the models and remembers in `isHighest` whether the wall can still rise.
 * The build buttons go through `askBuild`, which checks the stones and asks for consent at the
 * highest level, and then through `build`, which sends the request and draws again.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { CityInfoType } from '#app/enum/city-info';
import { goodsTables } from '#app/ref/goods-ranges';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { ProgressBar } from '#platform/ui/progress-bar';
import { showWall } from './wall-panel';

/** City of the player's camp, by its `refId`. The player can build its wall, and send armies to defend it. */
export class CaptureCityMyCity extends GameLayerProxy<number> {
  override getUIClass = () => LayerCaptureCityMyCity;
  override getUrl = () => 'ui://攻城掠地2/组件_攻城掠地2_己方城池';
  override getSortOrder = () => LayerOrder.OneLevel;
}

class LayerCaptureCityMyCity extends GameLayer<CaptureCityMyCity> {
  /**
   * `showWall` needs the city, type and wall tables, and `stone` reads `cityConfigRef`.
   */
  override readonly tables = [
    'cityRef',
    'cityTypeRef',
    'cityWallRef',
    'cityConfigRef',
    ...goodsTables(),
  ] as const;
  override readonly closesForOthers = true;

  /**
   * Set by `show` and read by `askBuild`. It stays false until the city is known, so no consent is
   * asked before that.
   */
  private isHighest = false;

  override init(city: number): void {
    const { com, stone } = this;
    const { CtrlCaptureCity, CtrlBag } = DI.CtrlMgr;
    DI.ModelMgr.ModelBag.setResIcon(com.tm('costIcon'), stone, false);
    com.tm('costIcon').setClick(() => CtrlBag.showItmeTipsByState({ resId: stone }, '简略'));
    com.tm('btn_build').setClick(() => this.askBuild(1));
    com.tm('btn_build5').setClick(() => this.askBuild(5));
    com.tm('btn_dispatch').setClick(() => CtrlCaptureCity!.openLayerCaptureCityAttack(city));
    com.tm('btn_check').setClick(() => CtrlCaptureCity!.openLayerCaptureCityMyCityCheck(city));
  }

  override enter(): void {
    this.listen(DI.ModelMgr.ModelCaptureCity, CityInfoType.cityInfoChange, this.show);
    this.listen(DI.Net, 'reconnectOK', this.unload);
    this.show();
  }

  /** Id of the stones that a wall costs. */
  private get stone(): number {
    // Takes the first entry of the setting; further entries would be ignored.
    const [{ refId }] = DI.Ref.setting('cityConfigRef', 'wallConsume');
    return refId;
  }

  private show(): void {
    const { com, stone } = this;
    // Comes before the check for the city, so the stone count is drawn even if the city isn't
    // cached.
    com.tm('text_had').text = String(DI.ModelMgr.ModelBag.getBagItemNum(stone));
    const city = DI.ModelMgr.ModelCaptureCity.getCityInfoById(this.proxy.initParams);
    if (!city) return;
    const { row, isHighest } = showWall(com, city);
    this.isHighest = isHighest;
    com.tm('text_lv').text = `Lv${city.wall}`;
    const progress = com.tm('com_progress', ProgressBar);
    // With a `wallValue` of 30 and a row value of 120, the bar gets 0.25 and the title reads
    // 30/120.
    progress.value = city.wallValue / row.value;
    progress.title = `${city.wallValue}/${row.value}`;
  }

  private askBuild(times: number): void {
    // Without stones, neither button gets as far as the question or the request.
    if (DI.ModelMgr.ModelBag.getBagItemNum(this.stone) <= 0) {
      DI.showTipFW('消耗道具不足');
    } else if (!this.isHighest) {
      void this.build(times);
    } else {
      DI.CtrlMgr.CtrlTip.showPanelTip({
        tip: FW.G_W('该城墙已经满级，继续修建无法获得额外加成，是否确定继续修建'),
        isRich: true,
        isDouble: true,
        showCheckBox: true,
        checkBoxText: FW.G_W('本次登录不再弹出提示'),
        checkBoxKey: 'modelCityBuild',
        // At the highest level, the request is sent from this callback alone, so dismissing the
        // panel costs nothing.
        rightCallback: () => void this.build(times),
      });
    }
  }

  private async build(times: number): Promise<void> {
    const { ModelCaptureCity } = DI.ModelMgr;
    await this.askOnce(() => ModelCaptureCity.requestCityWall(this.proxy.initParams, times));
    // Draws again because the build can change the stone count as well as the wall.
    if (this.isValid) this.show();
  }
}
