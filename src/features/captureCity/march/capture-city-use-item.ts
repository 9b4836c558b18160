import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { CityInfoType } from '#app/enum/city-info';
import { goodsTables } from '#app/ref/goods-ranges';
import type { Goods } from '#app/ref/row-shapes';
import { TimeUtil } from '#app/utils/time-util';
import { fillCell } from '#app/widgets/goods/show-goods';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Goods that reset an army's pride or heal it. The parameter is the army's `FormationType`. */
export class CaptureCityUseItem extends GameLayerProxy<number> {
  override getUIClass = () => LayerCaptureCityUseItem;
  override getUrl = () => 'ui://攻城掠地2/组件_攻城掠地2_使用道具';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

interface Help {
  goods: Goods;
  desc: string;
  use(army: number): Promise<boolean>;
}

class LayerCaptureCityUseItem extends GameLayer<CaptureCityUseItem> {
  override readonly tables = ['cityConfigRef', ...goodsTables()] as const;

  override init(army: number): void {
    const { ModelCaptureCity } = DI.ModelMgr;
    const costOf = (key: 'cleanPride' | 'rebirth') => DI.Ref.setting('cityConfigRef', key)[0];
    const helps: Help[] = [
      {
        goods: costOf('cleanPride'),
        desc: '平息全部傲气',
        use: type => ModelCaptureCity.requestCityFormationCleanPride([type]),
      },
      {
        goods: costOf('rebirth'),
        desc: '伤势立即痊愈',
        use: type => ModelCaptureCity.requestCityFormationRebirth([type]),
      },
    ];
    const number = ModelCaptureCity.cityFormationType.indexOf(army) + 1;
    this.com.tm('text_group').text = FW.G_W('阵容') + number;
    this.com.tm('list', List).init(this, this.showHelp);
    this.com.tm('list', List).update(helps);
  }

  override enter(): void {
    this.listen(DI.ModelMgr.ModelCaptureCity, CityInfoType.formationInfoChange, this.showState);
    this.listen(DI.CacheMgr.changed, 'CmdItemVO', () => this.com.tm('list', List).refreshVirtualList());
    this.listen(DI.Net, 'reconnectOK', this.unload);
    this.toolSet.addTimer(1000, this.showState, this);
    this.showState();
  }

  private showState(): void {
    const {
      pride = 0,
      die,
      dieEndTime = 0,
    } = DI.ModelMgr.ModelCaptureCity.getFormationInfoByType(this.proxy.initParams) ?? {};
    const rest = TimeUtil.timeSec2HMSStr(dieEndTime - TimeUtil.now() / 1000);
    this.com.tm('text_state').text = die ? `${FW.G_W('重伤')} ${rest}` : `${FW.G_W('傲气')} ${pride}`;
  }

  private showHelp(_index: number, row: Component, { goods, desc, use }: Help): void {
    const { ModelBag, ModelCaptureCity } = DI.ModelMgr;
    fillCell(row.tm('com_icon'), { ...goods, number: ModelBag.getBagItemNum(goods.refId) });
    row.tm('text_name').text = FW.G_W(DI.Ref.getItemNameById(goods.refId));
    row.tm('text_desc').text = FW.G_W(desc);
    row.tm('btn_use').setClick(async () => {
      if (!ModelBag.checkGoodsEnough([goods])) DI.showTipFW('消耗道具不足');
      // The answer lacks the health of the heroes, which comes with this request.
      else if (await use(this.proxy.initParams)) await ModelCaptureCity.requestCityFormation();
    });
  }
}
