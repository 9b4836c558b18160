/*
 * Shows the prizes of a draw in a popup that can ask for another draw. The prizes and the request
 * behind them arrive together, and init fills the list and labels the button from them. Asking
 * again takes two steps: the button sets isAgainWanted and closes the popup, then release sends
 * LOOT_AGAIN to the wheel screen.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { TreasureStartType } from '#app/generated/enums';
import type { CmdTreasureStartReqMsg } from '#app/generated/messages';
import { goodsTables } from '#app/ref/goods-ranges';
import type { Goods } from '#app/ref/row-shapes';
import { showGoods } from '#app/widgets/goods/show-goods';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { LayerOrder } from '#framework/ui/layer-order';
import { List } from '#platform/ui/list';
import { wheelPools } from './pools';

interface Winnings {
  tlCmdGoods: readonly Goods[];
  /** Request of the draw. */
  prams: CmdTreasureStartReqMsg;
}

/** Reward of a draw, with a button to draw again. */
export class ProxyLootRewardGet extends GameLayerProxy<Winnings> {
  override getUIClass = () => LayerLootRewardGet;
  override getUrl = () => 'ui://夺宝/组件_夺宝_恭喜获得';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

const [goodsInRow, maxRows] = [4, 4];

class LayerLootRewardGet extends GameLayer<ProxyLootRewardGet> {
  override readonly tables = goodsTables();

  override openEffectName = 'LayerLootRewardGet';

  private isAgainWanted = false;

  override init({ tlCmdGoods, prams }: Winnings): void {
    const { com } = this;
    const isMany = prams.startType === TreasureStartType.Repeatedly;
    // Request types count from 1 and wheelPools from 0, so type 3 reads wheelPools[2]. A single
    // draw needs no lookup.
    const draws = isMany ? wheelPools[prams.type - 1].draws : 1;
    com.tm('btn_again.title').text = StringUtil.format(FW.G_W('再来{0}次'), draws);
    com.tm('btn_again').setClick(() => {
      // Must be set before unload, because release reads it.
      this.isAgainWanted = true;
      this.unload();
    });
    const list = com.tm('list', List);
    showGoods(list, tlCmdGoods);
    list.fitContent(goodsInRow * maxRows);
  }

  override enter(): void {
    DI.CtrlMgr.CtrlAudio.playSound('sound_reward');
  }

  /** The next draw starts only after this screen has closed. */
  override release(): void {
    // Closed in another way than by the button, so no draw follows.
    if (!this.isAgainWanted) return;
    const { startType } = this.proxy.initParams.prams;
    DI.DIEvent.dispatchEvent(DIEventType.LOOT_AGAIN, startType === TreasureStartType.Repeatedly);
  }
}
