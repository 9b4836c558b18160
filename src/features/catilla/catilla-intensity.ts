/*
 * Raises a tally one level at a time and compares its attributes now with those of the next level.
 * The tally comes from the base class, by the id the screen was loaded with. `cost` steers the
 * rest: when it is `undefined`, the page for the highest level is shown, the next values are left
 * out and `raise` does nothing.
 */
import { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { followHero } from '#app/game/hero/gear/follow-hero';
import { canPay, showNeed } from '#app/game/hero/gear/gear-cost';
import { attributeText, showNext } from '#app/game/hero/gear/gear-gain';
import { playGlow } from '#app/game/hero/gear/gear-slot';
import type { CmdCatillaVO } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { showTally } from './show-tally';
import { TallyLayer } from './tally-layer';

/** Upgrades a tally to its next level. */
export class CatillaIntensity extends GameLayerProxy<Int64> {
  override getUIClass = () => LayerCatillaIntensity;
  override getUrl = () => 'ui://虎符/组件_虎符_强化';
}

class LayerCatillaIntensity extends TallyLayer<Int64> {
  protected override idOf = (id: Int64): Int64 => id;

  override init(): void {
    const { com } = this;
    com.tm('btn_strength').setClick(this.raise, this);
    com.tm('list_cost', List).init(this, this.showCost);
    super.init();
  }

  override enter(): void {
    super.enter();
    const wearer = this.tally?.monsterId;
    // Shows what the wearer's attributes gain.
    if (wearer) followHero(this, wearer, () => {});
  }

  protected override show({ refId, intensify }: CmdCatillaVO): void {
    const { com } = this;
    const { ModelCatilla } = DI.ModelMgr;
    const now = ModelCatilla.getBaseProps(refId, intensify);
    showTally(com, refId, intensify);
    com.setSelectedPage('满级', !this.cost);
    // `next` stays `undefined` at the highest level. Otherwise a tally at level 4 is compared with
    // level 5.
    const next = this.cost && ModelCatilla.getBaseProps(refId, intensify + 1);
    showNext(com.tm('list_pro', List), now, next);
    this.showCosts();
  }

  /** `undefined` at the highest level. */
  private get cost(): readonly Goods[] | undefined {
    return this.tally && DI.ModelMgr.ModelCatilla.nextLevel(this.tally)?.cost;
  }

  protected override showCosts(): void {
    const { com, cost } = this;
    com.tm('list_cost', List).update(cost);
    // The dot needs both a next level and enough goods in the bag for its whole cost.
    com.tm('btn_strength').setSelectedPage('红点', !!cost && DI.ModelMgr.ModelBag.checkGoodsEnough(cost));
  }

  private showCost(_index: number, row: Component, goods: Goods): void {
    showNeed(row.tm('icon'), row.tm('lb_cost'), goods);
  }

  private async raise(): Promise<void> {
    const { tally, cost } = this;
    if (!tally || !cost || !canPay(cost)) return;
    const { ModelCatilla } = DI.ModelMgr;
    // Counted before the request, because the answer changes the tally. If one attribute was open
    // before, `item[1]` is the one that the new level unlocked, and it is `undefined` if the level
    // unlocked none.
    const opened = tally.refine?.item.length ?? 0;
    // A falsy answer ends here, so sound, glow and tip appear only after a successful upgrade.
    if (!(await this.askOnce(() => ModelCatilla.reqCatillaIntensify(tally.id)))) return;
    DI.CtrlMgr.CtrlAudio.playSound('sound_star');
    void playGlow(this.com.tm('com_icon', ViewGoods));
    const attribute = this.tally?.refine?.item[opened];
    if (attribute) {
      // The `refId` of a random attribute is its attribute type, which is what the text helper
      // expects.
      const effect = { type: attribute.refId, incValue: attribute.value };
      DI.showTip(`${FW.G_W('解锁随机属性')} ${attributeText(effect)}`);
    }
  }
}
