/*
 * Lists the beauties as cards, with the training levels of those the player has. `enter` ties
 * `updateView` to the badge of the pavilion, and `updateView` hands the rows to the list, which
 * draws them through `showCard`. Levels and badges are thus read anew at each redraw.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { watchBadges } from '#app/game/red-dot/show-badge';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { type BeautyRow, beautiesInOrder, openBeautyDetails, showBeauty } from './show-beauty';

/** Tab with all beauties and their levels. */
export class WifeMenu extends GameTabProxy {
  override getUIClass = () => TabWifeMenu;
  override getUrl = () => 'ui://凝香阁/组件_凝香阁_美人tab';
}

class TabWifeMenu extends GameTab<WifeMenu> {
  override init(): void {
    this.com.tm('list', List).init(this, this.showCard);
  }

  override enter(): void {
    watchBadges(this, [RedDotType.RDWife], this.updateView);
  }

  private updateView(): void {
    this.com.tm('list', List).update(beautiesInOrder());
  }

  private showCard(_index: number, card: Component, row: BeautyRow): void {
    // `undefined` for a beauty the player doesn't have yet; the tap handler and the level labels
    // below depend on it.
    const beauty = DI.CacheMgr.getCmdMaidVO(row.refId);
    showBeauty(card, row, this.proxy);
    // Without a record the flag is true, as in the album tab, so a locked beauty can still be
    // looked at.
    card.tm('btn_item').setClick(() => openBeautyDetails(row, !beauty));
    card.setSelectedPage('红点', DI.ModelMgr.ModelWife.checkShowRPById(row.refId));
    // A locked beauty has no levels, so her level labels aren't written.
    if (!beauty) return;
    const levels = {
      lb_lvYH: beauty.level,
      lb_lvSC: beauty.grade,
      lb_lvCX: beauty.star,
      lb_lvSkill: beauty.skillLevel,
    };
    for (const [label, level] of Object.entries(levels)) card.tm(label).text = `${level}${FW.G_W('级')}`;
  }
}
