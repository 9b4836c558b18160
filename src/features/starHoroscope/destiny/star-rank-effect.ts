/*
 * Compares the player's destiny with the ranks from 1 up to that of the last star in the table,
 * and writes one row of summed attribute gains for each. The player's rank and level are read once
 * in `init` and captured by the row renderer, so rows drawn later by scrolling still show the
 * state at opening.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import { sumsOf } from '#app/utils/attributes/attribute-sums';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { spellOut } from '#app/utils/spell-out';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { litStars } from '../lit-stars';

/** Attributes that all heroes gain from the ranks of the destiny. */
export class StarRankEffect extends GamePanelProxy {
  override getUIClass = () => PanelStarRankEffect;
  override getUrl = () => 'ui://星辰命格/组件_星辰命格_命格效果';
}

class PanelStarRankEffect extends GamePanel<StarRankEffect> {
  override init(): void {
    const stars = DI.Ref.RefMgrstarsSystemRef.getRefAll();
    // Without destiny data the player counts as rank 1, level 0, so the first row is the current
    // one.
    const { rank: ownRank = 1, level = 0 } = DI.CacheMgr.getCmdStarsVO() ?? {};
    const last = stars.at(-1)!;
    const hasAll = ownRank === last.rank && level === last.level;
    const list = this.com.tm('list', List);
    list.initVirtualList(this, (_index, row: Component, rank: number) => {
      // Uses the last star's level for whichever rank the row shows, so the gains are those of the
      // finished rank. Effects whose `addValue` is 0 or missing are dropped before summing.
      const shares = litStars(stars, { rank, level: last.level }).flatMap(({ effect }) =>
        effect.filter(({ addValue }) => addValue),
      );
      const gains = sumsOf(shares).map(
        sum => `${FW.G_W(GameConsts.getAttrName(sum.type))}+${GameConsts.getAttrValue(sum, 0, true)}`,
      );
      row.tm('lb_rank').text = spellOut(rank) + FW.G_W('重');
      row.tm('lb_desc').text = FW.G_W('全军') + gains.join('，');
      // The last rank has no successor that could mark it as reached, hence `hasAll`. With 9
      // ranks, rank 9 stays current until its last level is lit.
      row.setSelectedPage('状态', rank < ownRank || hasAll ? '已达成' : rank === ownRank ? '当前' : '未达成');
    });
    list.update(Array.from({ length: last.rank }, (_, index) => index + 1));
    // Ranks start at 1 and list indexes at 0: rank 3 scrolls to index 2.
    list.scrollToView(ownRank - 1);
  }
}
