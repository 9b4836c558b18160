/*
 * Lists the player's ornaments, filtered by suit and sorted, and reports clicks. The page doesn't
 * decide on the selection: a click calls `choose`, and the owner answers by calling `show` with
 * the new id, which moves the highlight. The filter, in contrast, belongs to the page and lasts
 * from one `show` to the next.
 */
import { DI } from '#app/controller/di';
import type { Decoration } from '#app/game/hero/ornaments/decoration';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { showOrnament } from './show-ornament';

/** Suits of ornaments, in the order of their ids. */
const suits = [
  '攻击',
  '防御',
  '回春',
  '暴击',
  '自愈',
  '破甲',
  '火焰',
  '守护',
  '庇护',
  '反伤',
  '英勇',
  '穿透',
];
/**
 * The ids follow from the position: the first suit gets 1_901_000, the second 1_902_000 and the
 * twelfth 1_912_000. Moving or inserting a name would shift the ids after it. The 0 in front
 * stands for no filter.
 */
const filters = [
  { name: '全部', suitRefId: 0 },
  ...suits.map((name, at) => ({ name, suitRefId: 1_901_000 + 1000 * at })),
];
type Filter = (typeof filters)[number];

/** Page on which the player selects the ornament to upgrade. */
export class OrnamentChoicePage {
  private _subType = 0;
  private chosen: Int64 = 0;

  constructor(
    private readonly com: Component,
    private readonly choose: (ornamentId: Int64) => void,
  ) {
    com.tm('list_sub_page', List).init(this, this.showFilter, (_at, _row, { suitRefId }: Filter) => {
      this._subType = suitRefId;
      this.show(this.chosen);
    });
    com.tm('list_sub_page', List).update(filters);
    com
      .tm('list_select', List)
      .initVirtualList(this, this.showPiece, (_at, _row, { uniqueId }: Decoration) => {
        // A click on the ornament that is already selected changes nothing, so the owner isn't
        // called.
        if (uniqueId !== this.chosen) this.choose(uniqueId);
      });
  }

  show(chosen: Int64): void {
    this.chosen = chosen;
    // `filter` creates a new array, so the sorting below doesn't reorder the list of the model.
    const ornaments = DI.ModelMgr.ModelDecoration.Decorations.filter(
      ({ decorationRef }) => !this._subType || decorationRef.suitRefId === this._subType,
    );
    this.com.setSelectedPage('有无', ornaments.length > 0);
    // The tabs are drawn again because their highlight depends on `_subType`.
    this.com.tm('list_sub_page', List).refreshVirtualList();
    this.com.tm('list_select', List).update(ornaments.sort(wornAndBestFirst));
  }

  private showFilter(_index: number, tab: Component, { name, suitRefId }: Filter): void {
    tab.tm('title').text = FW.G_W(name);
    tab.setSelectedPage('选中', suitRefId === this._subType);
  }

  private showPiece(_index: number, row: Component, piece: Decoration): void {
    showOrnament(row, piece);
    row.setSelectedPage('选中', piece.uniqueId === this.chosen);
  }
}

/**
 * Every criterion is descending, and the next one counts only on a tie. For `monUniqueId` 0 on the
 * left and 7 on the right, the first line gives 1 - 0 = 1, so the right one comes first. With
 * equal ids and qualities, 3 stars on the left against 2 give 2 - 3 = -1, and the left one stays
 * ahead.
 */
function wornAndBestFirst(left: Decoration, right: Decoration): number {
  const [a, b] = [left.decorationRef, right.decorationRef];
  return (
    Number(right.monUniqueId > left.monUniqueId) - Number(right.monUniqueId < left.monUniqueId) ||
    b.quality - a.quality ||
    b.star - a.star ||
    right.data.intensify - left.data.intensify ||
    b.refId - a.refId
  );
}
