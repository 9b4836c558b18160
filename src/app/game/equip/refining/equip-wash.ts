/*
 * Rerolls the unlocked attributes of one refined slot and lets the player compare the pending
 * result with the current ones. A reroll doesn't replace anything: the result waits in the hero's
 * record as `tempAttrList` until it is accepted by a second request. Current attributes, pending
 * results and locks are matched by their position in the list, so the order must be the same in
 * all three. Locks exist only in this popup and raise the price.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { followHero } from '#app/game/hero/gear/follow-hero';
import { canPay, showNeed } from '#app/game/hero/gear/gear-cost';
import { attributeText } from '#app/game/hero/gear/gear-gain';
import type { CmdEquipmentType } from '#app/generated/enums';
import type { CmdMonsterVO } from '#app/generated/messages';
import { RequestMonsterEquipRefineAttrConfirm } from '#app/generated/requests';
import type { AttributeEffect, Goods } from '#app/ref/row-shapes';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { factsOf } from '#app/widgets/goods/goods-facts';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { Button } from '#platform/ui/button';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { refineSetting } from './refinable';

interface EquipWashParams {
  monsterUniqueId: Int64;
  /** Piece in the hero's slot. */
  equipRefId: number;
}

/** Popup to reroll the attributes from refining. The player can accept the result or reroll it. */
export class EquipWash extends GameLayerProxy<EquipWashParams> {
  override getUIClass = () => LayerEquipWash;
  override getUrl = () => 'ui://装备精炼/组件_精炼洗练';
}

class LayerEquipWash extends GameLayer<EquipWash> {
  override readonly closesForOthers = true;

  private hero!: CmdMonsterVO;
  /** Indexes of locked attributes, which aren't rerolled. */
  private readonly lockedIndexes = new Set<number>();

  override init({ equipRefId }: EquipWashParams): void {
    const { com } = this;
    com.tm('com_icon', ViewGoods).updateByRefId(equipRefId);
    com.tm('lb_name').text = FW.G_W(factsOf(equipRefId).name);
    com.tm('list', List).init(this, this.showAttribute);
    com.tm('btn_wash').setClick(this.wash, this);
    com.tm('btn_take').setClick(this.take, this);
  }

  override enter({ monsterUniqueId }: EquipWashParams): void {
    followHero(this, monsterUniqueId, hero => this.show(hero));
    // A change of items affects just the price, so the list with its lock buttons isn't redrawn.
    this.listen(DI.CacheMgr.changed, 'CmdItemVO', this.showCost);
  }

  private get type(): CmdEquipmentType {
    const { equipRefId } = this.proxy.initParams;
    // The parameters name the piece, not the slot, so the slot is looked up from it. A piece
    // without a row falls back to 1.
    return DI.Ref.RefMgrequipmentRef.getRef('refId', equipRefId)?.type ?? 1;
  }

  private show(hero: CmdMonsterVO): void {
    // Stored first, since `rolled`, `attributes` and the row renderer read it.
    this.hero = hero;
    this.com.tm('btn_take').grayed = !this.rolled.length;
    this.com.tm('list', List).update(this.attributes);
    this.showCost();
  }

  /** Ids of the unlocked attributes. */
  private get attributes(): number[] {
    const { ModelHero } = DI.ModelMgr;
    const level = ModelHero.getEquipeRefineLv(this.hero, this.type);
    // With attributes unlocked at levels 1, 5 and 10, a slot at level 5 gives the first two.
    // Positions in this result are what `lockedIndexes` stores and `wash` sends.
    return ModelHero.getEquipRefineTlExtraEffect(this.type, this.hero)
      .filter(attribute => attribute.level <= level)
      .map(({ attr }) => attr);
  }

  private get rolled(): readonly number[] {
    // Empty both when the slot has no core and when no result is waiting, so callers need just one
    // check.
    return this.hero.refineCoreVO.find(({ type }) => type === this.type)?.tempAttrList ?? [];
  }

  private showAttribute(index: number, row: Component, attr: number): void {
    const now = effectOf(attr);
    const next = effectOf(this.rolled[index]);
    // A result with the same id as the current attribute counts as no change and leaves the right
    // side blank. Without a pending result `next` is `undefined`, with the same effect.
    const isNew = !!next && this.rolled[index] !== attr;
    if (now) row.tm('icon').icon = GameConsts.getAttrIcon(now.type);
    row.tm('lb_now').text = now ? attributeText(now) : '';
    row.tm('lb_next').text = isNew ? attributeText(next) : '';
    row.setSelectedPage('结果', isNew);
    const lock = row.tm('btn_lock', Button);
    // Restored from the set, since a redraw after a reroll must not lose the locks.
    lock.selected = this.lockedIndexes.has(index);
    lock.setClick(() => {
      // Reads the button's state after the tap, so the button has to toggle before its click
      // handler runs.
      if (lock.selected) this.lockedIndexes.add(index);
      else this.lockedIndexes.delete(index);
      this.showCost();
    });
  }

  private get cost(): Goods {
    const { refId, number } = refineSetting('washCost');
    // Each lock adds the base price once more: at a base of 10, no lock costs 10 and two locks
    // cost 30.
    return { refId, number: number * (1 + this.lockedIndexes.size) };
  }

  private showCost(): void {
    showNeed(this.com.tm('icon_cost'), this.com.tm('lb_cost'), this.cost);
  }

  private async wash(): Promise<void> {
    // The request names the positions to reroll, not the locked ones: with three attributes and
    // position 1 locked, it sends [0, 2]. The list is also empty if no attribute is unlocked yet.
    const places = this.attributes.map((_attribute, at) => at).filter(at => !this.lockedIndexes.has(at));
    if (!places.length) {
      DI.showTipFW('请至少保留一条属性不锁定');
      return;
    }
    if (!canPay([this.cost])) return;
    // The answer isn't used here. The new result shows up through the hero's record, which `enter`
    // follows.
    await this.askOnce(() =>
      DI.ModelMgr.ModelHero.requestEquipWash(this.hero.monsterUniqueId, this.type, places),
    );
  }

  private async take(): Promise<void> {
    if (!this.rolled.length) {
      DI.showTipFW('没有可替换的属性');
      return;
    }
    const { monsterUniqueId } = this.hero;
    // Carries no attributes, just the hero and slot, so what gets accepted is the pending result
    // and not a choice sent from here.
    const request = new RequestMonsterEquipRefineAttrConfirm({ monsterUniqueId, type: this.type });
    if (await this.askOnce(() => DI.Net.send(request))) DI.showTipFW('替换成功');
  }
}

function effectOf(attr: number | undefined): AttributeEffect | undefined {
  // An `undefined` id, as for a row without a pending result, is passed through and leads to no
  // effect.
  return DI.Ref.RefMgrequipRefineAttrRef.getRef('refId', attr)?.effect[0];
}
