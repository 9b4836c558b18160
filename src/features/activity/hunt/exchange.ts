/*
 * Shows the shop where the coins from draws buy items. The tables load before init, which takes
 * the coin's id from the event settings; enter then shows the balance and hands the list to the
 * shared offers widget, together with the part names below.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { CmdActivityTypeEnum } from '#app/generated/enums';
import { goodsTables } from '#app/ref/goods-ranges';
import { showEventItems } from '#app/widgets/offers/show-event-items';
import { BigNum } from '#libutil/big-num';
import { List } from '#platform/ui/list';
import { huntSetting } from './kinds';

/** Shop for the coins that every draw gives. */
export class QianKunPocketShop extends GameLayerProxy {
  override getUIClass = () => LayerQianKunPocketShop;
  override getUrl = () => 'ui://乾坤探宝/组件_乾坤探宝_兑换商城';
}

const usualCoin = 280013;

/** Names of a shop item's parts in the design. */
const names = {
  item: 'com_icon',
  name: 'text_item',
  currency: 'coin',
  cost: 'text_money',
  limit: 'text_limit',
  sold: 'text_count',
  isSoldOut: '售罄',
};

class LayerQianKunPocketShop extends GameLayer<QianKunPocketShop> {
  override readonly closesForOthers = true;
  override readonly tables = goodsTables();

  private coin = usualCoin;

  override async initAsync(): Promise<void> {
    await super.initAsync();
    // init reads the coin setting, and the rows are empty until the tables are loaded.
    await DI.ModelMgr.ModelQianKun.loadTables();
  }

  override init(): void {
    const { ModelBag, ModelQianKun } = DI.ModelMgr;
    const settings = ModelQianKun.getQianKunActRefByName('universeTreasureConfigRef');
    // The usual coin stands in when the settings have no such row, for example when the table is
    // empty.
    this.coin = huntSetting(settings, 'coin') ?? usualCoin;
    ModelBag.setResIcon(this.com.tm('coin'), this.coin, false);
  }

  override enter(): void {
    // Keeps the balance current while purchases change the player's items.
    this.listen(DI.CacheMgr.changed, 'CmdItemVO', this.showCoins);
    this.showCoins();
    const list = this.com.tm('list', List);
    showEventItems(this, list, CmdActivityTypeEnum.universeTreasure, 'universeTreasureExchangeRef', names);
  }

  private showCoins(): void {
    const owned = DI.ModelMgr.ModelBag.getBagItemNum(this.coin);
    this.com.tm('text_subMoney').text = BigNum.shortNumNew(owned);
  }
}
