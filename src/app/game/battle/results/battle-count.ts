/*
 * Shows a ranking screen with one list per side, in which three buttons switch the statistic that
 * the rows display. `init` picks the report, builds a `BattleTally` from it and fills both lists.
 * Choosing a button stores the kind and redraws the rows, which ask the tally for their numbers
 * again. The entries in the lists stay the same, so their order doesn't change with the kind.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { CmdCampDirectionType } from '#app/generated/enums';
import type { CmdStatistics } from '#app/generated/messages';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { LayerOrder } from '#framework/ui/layer-order';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { ProgressBar } from '#platform/ui/progress-bar';
import type { BattleEnterParam } from '../battle-enter-param';
import { fightTypeOf } from '../fight-type';
import { sideTitles } from '../hud/side-titles';
import { BattleTally, type Kind } from './battle-tally';
import { findUnit } from './counted-unit';

/** Statistics after a battle: damage, healing and damage taken of all fighters. */
export class BattleCount extends GameLayerProxy<BattleEnterParam> {
  override getUIClass = () => LayerBattleCount;
  override getUrl = () => 'ui://战斗/组件_伤害统计';
  override getHasBackground = () => true;
  override getSortOrder = () => LayerOrder.EjectLevel;
}

/**
 * The order ties each kind to its button: `btn_0` is damage, `btn_1` healing and `btn_2` damage
 * taken.
 */
const kinds: readonly Kind[] = ['damage', 'recover', 'damageTaken'];

/** Maximum number of visible rows on each side. */
const maxRows = 7;

class LayerBattleCount extends GameLayer<BattleCount> {
  override readonly tables = ['monsterRef', 'maidRef', 'magicCubeRef', 'skyBookPloyRef'] as const;
  override openEffectName = 'LayerBattleCount';

  private tally!: BattleTally;
  /**
   * Has a value from the start, because rows may be drawn before `init` calls `choose`.
   */
  private kind: Kind = 'damage';
  private lists: readonly List[] = [];

  /**
   * From a chain of three reports this takes the third. An empty chain falls back to
   * `battle.report`, without trying `extraReport`.
   */
  override init(battle: BattleEnterParam): void {
    // For a chain, shows the last battle.
    const report = (battle.chain ?? battle.extraReport)?.at(-1) ?? battle.report;
    // Must exist before the lists are filled, since drawing a row reads it.
    this.tally = new BattleTally(report);
    const [left, right] = sideTitles(report, fightTypeOf(battle));
    this.com.tm('lb_side0').text = left;
    this.com.tm('lb_side1').text = right;
    this.com.setSelectedIndex('结算', this.tally.isLeftWinner ? 0 : 1);
    // The index selects the component: `list_0` gets the left side, `list_1` the right one.
    this.lists = [this.tally.left, this.tally.right].map((entries, side) => {
      const list = this.com.tm(`list_${side}`, List);
      list.initVirtualList(this, this.showEntry);
      list.update(entries);
      list.fitContent(maxRows);
      return list;
    });
    for (const [index, kind] of kinds.entries()) {
      this.com.tm(`btn_${index}`).setClick(() => this.choose(kind));
    }
    // Runs last, so that it finds both lists, and marks the first button as selected.
    this.choose('damage');
  }

  private choose(kind: Kind): void {
    // Set before the redraw below, because `showEntry` reads it.
    this.kind = kind;
    for (const [index, other] of kinds.entries()) {
      this.com.tm2(`btn_${index}`).setSelectedPage('选中', other === kind);
    }
    for (const list of this.lists) list.refreshVirtualList();
  }

  private showEntry(_index: number, row: Component, entry: CmdStatistics): void {
    const { value, share, isBest } = this.tally.standingOf(entry, this.kind);
    row.setSelectedPage('最佳', isBest);
    // The share is already a rounded percentage, so bar and label show the same number.
    row.tm('bar', ProgressBar).value = share;
    row.tm('lb_num').text = BigNum.shortNumNew(value);
    row.tm('lb_percen').text = `${share}%`;
    this.showFighter(row, entry);
  }

  private showFighter(row: Component, entry: CmdStatistics): void {
    const { report } = this.tally;
    const side = entry.camp === CmdCampDirectionType.LEFT ? report.leftBattleInfo : report.rightBattleInfo;
    const { name, heroRefId, goodsRefId, picture } = findUnit(side, entry);
    const hero = row.tm('com_hero', ViewHeroItem);
    const companion = row.tm('item_pet', ViewGoods);
    row.tm('lb_name').text = name;
    // Both parts are shown or hidden explicitly, so a reused row keeps nothing from its previous
    // entry.
    hero.visible = !!heroRefId;
    companion.visible = !!(goodsRefId || picture);
    if (heroRefId) hero.updateByRefId(heroRefId, 0);
    if (goodsRefId) companion.updateByRefId(goodsRefId);
    // Comes after `updateByRefId`, so a unit with both values gets its picture last.
    if (picture) companion.setPet(picture);
  }
}
