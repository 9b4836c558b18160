/*
 * Converts missing vouchers into a price in the super pool's currency, shows it beside what the
 * player owns, and sends the draw only on agreement. The wish not to be asked again is static, so
 * it outlives the layer.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { SUMMON_TYPE_SUPER } from '#app/enum/summon';
import { LayerOrder } from '#framework/ui/layer-order';
import { BigNum } from '#libutil/big-num';
import { Label } from '#platform/ui/label';
import { Toggle } from '#platform/ui/toggle';

/** Number of missing vouchers, and of draws. */
type MissingVouchers = readonly [missing: number, draws: 1 | 10];

/** Offers to pay for missing vouchers with diamonds, then draws. */
export class SummonTips extends GameLayerProxy<MissingVouchers> {
  override getUIClass = () => LayerSummonTips;
  override getUrl = () => 'ui://招募/组件_招募_提示';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

export class LayerSummonTips extends GameLayer<SummonTips> {
  /** Whether the player doesn't want to be asked again in this session. */
  static showKey = false;

  override readonly tables = ['poolInfoRef', 'constantConfigRef'] as const;

  override init([missing, draws]: MissingVouchers): void {
    const { com } = this;
    const { ModelBag } = DI.ModelMgr;
    const [price] = DI.Ref.RefMgrpoolInfoRef.getRef('refId', SUMMON_TYPE_SUPER)!.oncePrice;
    // With a price of 300 and a share of 0.9, seven missing vouchers of a ten draw cost 300 × 7 ×
    // 0.9 = 1890. Fractions are rounded up, and a single draw pays the full price.
    const cost = Math.ceil(price.number * missing * (draws > 1 ? shareForTen() : 1));
    com.tm('lb_cost', Label).setVar('cost', cost).setVar('num', missing).flushVars();
    const owned = BigNum.shortNumNew(ModelBag.getBagItemNum(price.refId));
    com.tm('lb_has', Label).setVar('has', owned).flushVars();
    for (const name of ['goldIcon1', 'goldIcon2']) ModelBag.setResIcon(com.tm(name), price.refId, false);
    com.tm('btn_cancel').setClick(this.unload, this);
    com.tm('btn_ok').setClick(this.agree, this);
  }

  private agree(): void {
    const [, draws] = this.proxy.initParams;
    const { ModelSummon } = DI.ModelMgr;
    // Stored only on agreement: ticking the toggle and then cancelling changes nothing. It is read
    // before the layer is unloaded.
    LayerSummonTips.showKey = this.com.tm('tg', Toggle).selected;
    this.unload();
    if (draws === 1) void ModelSummon.CmdSummonOnceReqMsg(SUMMON_TYPE_SUPER);
    else void ModelSummon.CmdSummonTenTimesReqMsg(SUMMON_TYPE_SUPER);
  }
}

/** Discount for ten draws. */
function shareForTen(): number {
  // The setting counts thousandths and is the part still to be paid: 900 gives 0.9.
  return DI.Ref.setting('constantConfigRef', 'summonDiamondRatio') / 1000;
}
