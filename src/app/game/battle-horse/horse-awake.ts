/*
 * Shows a horse with the price of awakening it, and sends the request once the player confirms and
 * can pay. The opener puts the horse's id and a callback on the proxy before loading. The price
 * list is redrawn whenever items change. After a successful request the callback runs and the
 * popup closes.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { textColor } from '#app/enum/colours';
import { canPay } from '#app/game/hero/gear/gear-cost';
import type { Goods } from '#app/ref/row-shapes';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { ResourceMgr } from '#engine/resource-mgr';
import type { Callback } from '#framework/callback';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { BigNum } from '#libutil/big-num';
import { List } from '#platform/ui/list';

export interface BattleHorseAwakeParams {
  /** Id of the horse. */
  _selectUniqueId: Int64;
  _callbackCaller?: object;
  // biome-ignore lint/suspicious/noExplicitAny: called on the caller, whatever that is
  _callback: Callback<any>;
}

/** Popup to awaken a horse of the highest quality. */
export class BattleHorseAwake extends GameLayerProxy {
  battleHorseAwakeParams: BattleHorseAwakeParams | undefined;

  override getUIClass = () => LayerBattleHorseAwake;
  override getUrl = () => 'ui://战马系统/组件_战马_觉醒';
}

class LayerBattleHorseAwake extends GameLayer<BattleHorseAwake> {
  override init(): void {
    // The fallbacks let the popup draw with an empty name and picture when the horse or its row is
    // missing.
    const { refId = 0 } = DI.CacheMgr.getCmdBattleHorseVO(this.horseId) ?? {};
    const { name = '', img = '' } = DI.Ref.RefMgrbattleHorseRef.getRef('refId', refId) ?? {};
    this.com.tm('文本_战马名字').text = FW.G_W(name);
    this.com.tm('组件_战马形象.icon').icon = ResourceMgr.handlePath(img);
    this.com.tm('按钮_觉醒').setClick(this.awake, this);
    this.com.tm('消耗列表', List).of(ViewGoods).init(undefined, showCost);
  }

  override enter(): void {
    // Items can be gained or spent while the popup is open, so amounts and red dot follow the item
    // cache. The direct call after this fills the list the first time.
    this.listen(DI.CacheMgr.changed, 'CmdItemVO', this.updateCost);
    this.updateCost();
  }

  override release(): void {
    // Drops the caller and callback, so the proxy, which outlives the layer, doesn't hold on to
    // them.
    this.proxy.battleHorseAwakeParams = undefined;
  }

  private get horseId(): Int64 {
    return this.proxy.battleHorseAwakeParams?._selectUniqueId ?? 0;
  }

  private get cost(): Goods[] {
    return DI.Ref.setting('battleHorseConfigRef', 'awakeCost');
  }

  private updateCost(): void {
    this.com.tm('消耗列表', List).update(this.cost);
    this.com.tm('按钮_觉醒').setSelectedPage('红点', DI.ModelMgr.ModelBag.checkGoodsEnough(this.cost));
  }

  /**
   * Stops at the first step that fails: too few goods, then a request without success. In both
   * cases the popup stays open and the callback is not called.
   */
  private async awake(): Promise<void> {
    if (!canPay(this.cost)) return;
    // Taken before the wait, because release clears the parameters: if the popup closes while the
    // request runs, the callback is still at hand.
    const { _callback: callback, _callbackCaller: caller } = this.proxy.battleHorseAwakeParams ?? {};
    const { ModelBattleHorse } = DI.ModelMgr;
    if (!(await this.askOnce(() => ModelBattleHorse.requestCmdBattleHorseAwakeReqMsg(this.horseId)))) return;
    DI.showTipFW('觉醒成功');
    callback?.call(caller);
    this.unload();
  }
}

/** Shows the owned and the needed amount: "12/20". */
function showCost(_index: number, cell: ViewGoods, { refId, number }: Goods): void {
  const owned = DI.ModelMgr.ModelBag.getBagItemNum(refId);
  const item = cell.updateByRefId(refId);
  const words = `${BigNum.shortNumNew(owned)}/${BigNum.shortNumNew(number)}`;
  // Red marks a shortage only: with 20 needed, 12 owned is red, while exactly 20 is white. The
  // comparison uses the full numbers, not the shortened words.
  item?.setCountString(words, owned < number ? textColor.Red : textColor.white);
  cell.showTips = true;
}
