import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { CmdCityCamp } from '#app/generated/messages';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { BigNum } from '#libutil/big-num';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { markOwn, ownArmiesIn } from '../own-armies';
import { baseType, loadPlaces } from './city-tile';

/** Small map of all cities, with the standings of the camps. */
export class CaptureCityMap extends GameLayerProxy {
  override getUIClass = () => LayerCaptureCityMap;
  override getUrl = () => 'ui://攻城掠地2/组件_攻城掠地2_小地图_排行榜';
  override getSortOrder = () => LayerOrder.OneLevel;
}

const scale = 616 / 3000;
const camps = [1, 2, 3, 4];
/** Camp that is shown for cities missing in the cache. */
const unknownCamp = 4;

class LayerCaptureCityMap extends GameLayer<CaptureCityMap> {
  override readonly tables = ['cityRef', 'cityTypeRef'] as const;
  override readonly closesForOthers = true;

  private readonly places: Component[] = [];

  override async initAsync(): Promise<void> {
    await Promise.all([super.initAsync(), loadPlaces()]);
  }

  override init(): void {
    const { com } = this;
    com.tm('list', List).init(this, this.showCamp);
    com.tm('btn_reward').setClick(() => DI.CtrlMgr.CtrlCaptureCity!.openLayerCaptureCityRank(1));
    const { ModelCaptureCity } = DI.ModelMgr;
    for (const camp of camps) com.tm2(`com_type${camp}`).setSelectedIndex('阵营', camp - 1);
    for (const { refId, type, pos } of DI.Ref.RefMgrcityRef.getRefAll()) {
      const isHere = ownArmiesIn(refId).length > 0;
      if (type === baseType) {
        if (isHere) markOwn(com.tm2(`com_type${ModelCaptureCity.camp}`, Component), true);
        continue;
      }
      const place = FW.UIPackageMgr.createCom('ui://攻城掠地2/组件_小地图_城池', 'pool')!;
      place.setPosition(pos.x * scale, pos.y * scale);
      const { camp = unknownCamp } = ModelCaptureCity.getCityInfoById(refId) ?? {};
      place.setSelectedIndex('阵营', camp - 1);
      markOwn(place, isHere);
      com.tm('root', Component).addChild(place);
      this.places.push(place);
    }
  }

  override enter(): void {
    this.listen(DI.Net, 'reconnectOK', this.unload);
    void this.load();
  }

  override release(): void {
    for (const place of this.places) FW.UIPackageMgr.deleteObject(place);
  }

  private async load(): Promise<void> {
    const standing = await DI.ModelMgr.ModelCaptureCity.requestCaptureCityMapMini();
    if (standing && this.isValid) this.com.tm('list', List).update(standing);
  }

  private showCamp(
    _index: number,
    row: Component,
    { camp, serverName, killNumber, point }: CmdCityCamp,
  ): void {
    row.tm('com_type').setSelectedIndex('阵营', camp - 1);
    row.tm('text_server').text = serverName;
    row.tm('text_cityNum').text = BigNum.shortNumNew(killNumber);
    row.tm('text_points').text = BigNum.shortNumNew(point);
  }
}
