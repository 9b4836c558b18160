/*
 * Fills two lists once, when the popup opens: the horses with a mark on those the player has, and
 * the skills horses can have. The same filtered and sorted horse rows feed both, since each
 * horse's own skill is added after the general ones.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { RefRow } from '#app/ref/ref-rows';
import { findRow } from '#app/utils/attributes/fight-power-utils';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { awakenableQuality } from './stable/horse-numbers';
import { ViewBattleHorseSkillNameItem } from './widgets/view-battle-horse-skill-name-item';

type HorseRow = RefRow<'battleHorseRef'>;

/** Codex of all horses and their skills. */
export class BattleHorseTujian extends GameLayerProxy {
  override getUIClass = () => LayerBattleHorseTujian;
  override getUrl = () => 'ui://战马系统/组件_战马_图鉴';
}

class LayerBattleHorseTujian extends GameLayer<BattleHorseTujian> {
  override init(): void {
    // Rows above the awakenable quality are left out; an awakened form is covered by the card of
    // its base horse. Filtering first also yields a new array, so the sort doesn't reorder the
    // table's own.
    const horses = DI.Ref.RefMgrbattleHorseRef.getRefAll()
      .filter(({ quality }) => quality <= awakenableQuality)
      .sort((one, other) => other.quality - one.quality);
    this.com.tm('战马列表', List).initVirtualList(this, this.showHorse);
    this.com.tm('战马列表', List).update(horses);
    this.com.tm('技能列表', List).of(ViewBattleHorseSkillNameItem).init(this, this.showSkill);
    // General skills come first, then one entry per horse in the order of the horse list, best
    // quality first.
    this.com
      .tm('技能列表', List)
      .update([
        ...bestOfEachKind().map(id => ({ id, isExclusive: false })),
        ...horses.map(({ skill }) => ({ id: skill, isExclusive: true })),
      ]);
  }

  private showHorse(
    _index: number,
    card: Component,
    { refId, name, quality, img, awakened }: HorseRow,
  ): void {
    // Owning the awakened form counts as owning the horse. If row 1 names 9 as its awakened form,
    // a player who has only horse 9 still sees card 1 as owned.
    const isOwned = DI.CacheMgr.getTlCmdBattleHorseVO().some(
      horse => horse.refId === refId || horse.refId === awakened,
    );
    card.tm('lb_name').text = FW.G_W(name);
    card.tm('图.icon').icon = ResourceMgr.handlePath(img);
    card.setSelectedIndex('品质', quality);
    // Set for both outcomes, so a card that is drawn again for another row keeps no old mark.
    card.setSelectedPage('拥有', isOwned);
    card.tm('btn').setClick(() => DI.CtrlMgr.CtrlBag.showItmeTipsByState({ resId: refId }, '简略'));
  }

  private showSkill(
    _index: number,
    item: ViewBattleHorseSkillNameItem,
    { id, isExclusive }: CodexSkill,
  ): void {
    item.updateByRefId(id, this.proxy, isExclusive, !isExclusive);
    item.showTips = true;
  }
}

interface CodexSkill {
  id: number;
  /** Whether only one kind of horse has the skill. */
  isExclusive: boolean;
}

/** Highest level of each skill that horses can learn. */
function bestOfEachKind(): number[] {
  // Skills with the same value in the column "same" share a key, and a later one replaces an
  // earlier one. With 11 and 12 in one group and 21 in another, the result is 12, 21. The highest
  // level therefore wins only as long as the source lists levels in ascending order.
  const best = new Map<unknown, number>();
  for (const skill of DI.ModelMgr.ModelBattleHorse.getAllBattleHorseMainSkill()) {
    best.set(findRow('skillRef', skill, 'id')?.same, skill);
  }
  return [...best.values()];
}
