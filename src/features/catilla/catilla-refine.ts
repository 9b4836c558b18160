/*
 * Rerolls random attributes in two steps, with the state kept in the tally's record. `item` holds
 * the attributes in force and `tempItem` the rolled ones that still await a decision. `roll` asks
 * for new ones, and `decide` accepts or discards them. `show` derives the page and both lists from
 * the record alone.
 */
import { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { canPay, showNeed } from '#app/game/hero/gear/gear-cost';
import type { CmdCatillaVO } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import type { Int64 } from '#framework/proto/int64';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { showRandomAttributes, showTally } from './show-tally';
import { TallyLayer } from './tally-layer';

/** Rerolls a tally's random attributes. The player can accept the new ones or keep the old ones. */
export class CatillaRefine extends GameLayerProxy<Int64> {
  override getUIClass = () => LayerCatillaRefine;
  override getUrl = () => 'ui://虎符/组件_虎符_洗练';
}

class LayerCatillaRefine extends TallyLayer<Int64> {
  protected override idOf = (id: Int64): Int64 => id;

  override init(): void {
    const { com } = this;
    com.tm('btn_wash').setClick(this.roll, this);
    com.tm('btn_save').setClick(() => this.decide(true));
    com.tm('btn_drop').setClick(() => this.decide(false));
    com.tm('list_cost', List).init(this, this.showCost);
    super.init();
  }

  protected override show({ refId, intensify, refine }: CmdCatillaVO): void {
    const { com } = this;
    const places = DI.ModelMgr.ModelCatilla.qualityOf(refId)?.refine ?? 0;
    const { item = [], tempItem = [] } = refine ?? {};
    showTally(com, refId, intensify);
    com.setSelectedPage('状态', tempItem.length ? '保存' : '洗练');
    // The current list has a row for each place of the quality, so places that are still locked
    // show up too. The list of new attributes has only as many rows as were rolled.
    showRandomAttributes(com.tm('list_now', List), places, item);
    showRandomAttributes(com.tm('list_next', List), tempItem.length, tempItem);
    this.showCosts();
  }

  private get cost(): readonly Goods[] {
    // The price comes from a general setting, so it is the same for every tally, whatever its
    // level or quality.
    return DI.ModelMgr.ModelCatilla.setting('refineCost');
  }

  protected override showCosts(): void {
    this.com.tm('list_cost', List).update(this.cost);
  }

  private showCost(_index: number, row: Component, goods: Goods): void {
    showNeed(row.tm('icon'), row.tm('lb_cost'), goods);
  }

  private roll(): void {
    const { tally } = this;
    // At least one attribute must be unlocked before anything can be rerolled. This is checked
    // before the price, so the player learns the real obstacle first.
    if (!tally?.refine?.item.length) DI.showTipFW('随机属性尚未解锁');
    else if (canPay(this.cost)) void this.askOnce(() => DI.ModelMgr.ModelCatilla.reqCatillaRefine(tally.id));
  }

  private decide(save: boolean): void {
    const { tally } = this;
    if (tally) void this.askOnce(() => DI.ModelMgr.ModelCatilla.reqCatillaRefineSaveReqMsg(tally.id, save));
  }
}
