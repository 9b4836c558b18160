/*
 * Shows the possible prizes of one kind of draw in two lists. Once the tables are loaded, init
 * filters the prizes by kind and puts those with a Subscript first; the upper list takes the first
 * four and the lower one the rest. Each cell works out its odds from the table of sites.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { goodsTables } from '#app/ref/goods-ranges';
import { ViewGoodsItem } from '#app/widgets/goods/view-goods-item';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { type HuntKind, isOfKind, oddsOf, type Prize } from './kinds';

/** All prizes of a kind of draw, with their odds. */
export class QianKunPocketReward extends GameLayerProxy<HuntKind> {
  override getUIClass = () => LayerQianKunPocketReward;
  override getUrl = () => 'ui://乾坤探宝/组件_奖池预览';
}

/** Maximum number of prizes in the upper list. */
const maxSpecial = 4;

class LayerQianKunPocketReward extends GameLayer<QianKunPocketReward> {
  override readonly closesForOthers = true;
  override readonly tables = goodsTables();

  override async initAsync(kind: HuntKind): Promise<void> {
    await super.initAsync(kind);
    await DI.ModelMgr.ModelQianKun.loadTables();
  }

  override init(kind: HuntKind): void {
    const all = DI.ModelMgr.ModelQianKun.getQianKunActRefByName('universeTreasureRewardRef');
    const prizes = all.filter(prize => isOfKind(prize, kind));
    const ranked = prizes.filter(({ Subscript }) => Subscript);
    // With three prizes that have a Subscript, the first one without fills the fourth place above.
    const ordered = [...ranked, ...prizes.filter(({ Subscript }) => !Subscript)];
    // slice makes a copy, so sorting the upper list leaves the order for the lower one unchanged.
    const special = ordered.slice(0, maxSpecial).sort((a, b) => a.Subscript - b.Subscript);
    showPrizes(this.com.tm('specialList', List), special);
    showPrizes(this.com.tm('normalList', List), ordered.slice(maxSpecial));
  }
}

function showPrizes(list: List, prizes: readonly Prize[]): void {
  list.init(undefined, showPrize);
  list.update(prizes);
}

function showPrize(_index: number, cell: Component, prize: Prize): void {
  cell.tm('subscript').setSelectedPage('等级', String(prize.Subscript));
  const icon = cell.tm('com_icon', ViewGoodsItem);
  icon.updateByRefId(prize.itemId, prize.amount);
  icon.showTips = true;
  const sites = DI.ModelMgr.ModelQianKun.getQianKunActRefByName('universeTreasureSiteRef');
  // Odds come in ten-thousandths, so 1250 becomes 12.50%.
  const odds = `${(oddsOf(prize, sites) / 100).toFixed(2)}%`;
  cell.tm('text_probability', Label).setVar('px', odds).flushVars();
}
