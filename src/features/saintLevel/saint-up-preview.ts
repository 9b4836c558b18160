/*
 * Fills a virtual list with the first step of each sublimation level of one saint, marks the
 * levels already reached and scrolls to the last of them. The proxy names the layer class and its
 * UI resource; the layer receives the camp as `refId` in `init` and reads the tables and the
 * player's record there once.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { bonusSources } from '#app/utils/attributes/fight-power-utils';
import { ResourceMgr } from '#engine/resource-mgr';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { sublimationBonuses } from './saint-effects';
import { showBonus } from './show-bonus';

/** Lists the attributes of each sublimation level. Opened with the saint's camp. */
export class SaintUpPreview extends GameLayerProxy<number> {
  override getUIClass = () => LayerSaintUpPreview;
  override getUrl = () => 'ui://祭神/组件_祭神_升华预览';
}

class LayerSaintUpPreview extends GameLayer<SaintUpPreview> {
  override readonly tables = ['saintCasteRef', 'saintRef'] as const;

  override init(refId: number): void {
    const saint = DI.Ref.RefMgrsaintRef.getRef('camp', refId);
    if (saint) this.com.tm('com_saint.ld_icon').icon = ResourceMgr.handlePath(saint.bgImg);
    const rows = DI.Ref.RefMgrsaintCasteRef.getTlRef('refId', refId);
    // Keeps a row when its level differs from the row before, which needs rows of one level to be
    // adjacent: levels 0, 0, 1, 1, 2 keep the third and the fifth row.
    const firstSteps = rows.filter(({ level }, at) => level > 0 && level !== rows[at - 1]?.level);
    const reached = DI.CacheMgr.getCmdSaintInfoVO(refId)?.caste ?? 0;
    const list = this.com.tm('list', List);
    list.initVirtualList(undefined, (_index, row: Component, { level, caste }: (typeof rows)[number]) => {
      row.tm('lb_lv').text = `Lv.${level}`;
      row.setSelectedPage('已达成', caste <= reached);
      const gifts = row.tm('list', List);
      gifts.init(undefined, showBonus);
      // The record is made up from this step's `caste`, so the gifts are those of the listed level
      // and not of the player's own.
      gifts.update(sublimationBonuses({ refId, caste, level: 0, currExp: 0 }, bonusSources.rows));
    });
    list.update(firstSteps);
    const next = firstSteps.findIndex(({ caste }) => caste > reached);
    // `next - 1` is the last reached level. With 0 (none reached) or -1 (all reached) the list
    // isn't scrolled.
    if (next > 0) list.scrollToView(next - 1, false, true);
  }
}
