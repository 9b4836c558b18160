/*
 * Offers gems during a conversion, either as material or as target. The type in the load
 * parameters decides which: the player's free gems, or table rows for other kinds of the same
 * level. Tabs narrow both to one family. A choice is not returned to the caller but sent as an
 * event, which the conversion dialog listens for, and then the layer closes.
 */
import { GameLayer, type GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { RefRow } from '#app/ref/ref-rows';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { GearTabs } from '../gear/gear-tabs';
import type { Gem } from './gem';
import { type GemListGemMsg, GemListGemType, openMine, showFamilies } from './gem-list-parts';
import { showGemEffect, showGemName } from './gem-row';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The player has selected a gem to convert, or the target kind. */
    [DIEventType.GEM_LIST_CHOOSE_CB]: [gem: Gem];
    [DIEventType.GEM_LIST_CHOOSE_LEVEL_CB]: [kind: RefRow<'gemstoneRef'>];
  }
}

/** List of gems for conversion. */
export class LayerHeroGemChoice extends GameLayer<GameLayerProxy<GemListGemMsg>> {
  override readonly closesForOthers = true;

  /**
   * Set in init before the first show, which reads the chosen tab from it.
   */
  private families!: GearTabs;

  override init(): void {
    const { com } = this;
    this.families = showFamilies(com, this.proxy.initParams, () => this.show());
    com.tm('btn_more').setClick(openMine);
    com.tm('list', List).initVirtualList(this, this.showRow);
    this.show();
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.GEM_LIST, this.show);
  }

  private show(): void {
    const { com, families } = this;
    // The tab's index is used as an index into the same array that showFamilies took the names
    // from, so tabs and families must keep the same order.
    const family = DI.ModelMgr.ModelGem.getGemAllTypeRef()[families.chosen]?.refId;
    const { type } = this.proxy.initParams;
    const rows = type === GemListGemType.GEM_CHOOSE ? this.gems(family) : this.targets(family);
    com.tm('list', List).update(rows);
    com.setSelectedPage('有无', rows.length > 0);
  }

  private gems(family: number): Gem[] {
    const { ModelGem } = DI.ModelMgr;
    const isOffered = ({ hadPutOn, gemstoneRef }: Gem) => !hadPutOn && gemstoneRef.gemstoneType === family;
    // The filter has already made a new array, so sorting leaves the model's own list in its
    // order.
    return ModelGem.Gems.filter(isOffered).sort(ModelGem.sort);
  }

  /** Returns all other kinds of the same level. */
  private targets(family: number): RefRow<'gemstoneRef'>[] {
    // With a level 3 gem as material, the tab lists the level 3 kinds of its family, without the
    // material's own kind. That kind is missing only from its own family's tab.
    const { level = 0, levelrefId } = this.proxy.initParams;
    const kinds = DI.Ref.RefMgrgemstoneRef.getTlRef(['level', 'gemstoneType'], level, family);
    return kinds.filter(({ refId }) => refId !== levelrefId);
  }

  private showRow(_index: number, row: Component, offer: Gem | RefRow<'gemstoneRef'>): void {
    // Only an owned gem has a gemstoneRef property, so its presence separates the two sorts of
    // offers. Both end up as a table row and are drawn alike.
    const kind = 'gemstoneRef' in offer ? offer.gemstoneRef : offer;
    row.tm('com_icon', ViewGoods).updateByRefId(kind.refId);
    showGemName(row.tm('lb_name'), kind);
    showGemEffect(row, kind);
    row.setSelectedPage('状态', '宝石选择');
    row.setSelectedPage('选中', false);
    row.tm('lb_gain').text = '';
    // The event type depends on the offer itself, so the listener receives either a gem as
    // material or a kind as target.
    row.tm('btn_choose').setClick(() => {
      const { DIEvent } = DI;
      if ('gemstoneRef' in offer) DIEvent.dispatchEvent(DIEventType.GEM_LIST_CHOOSE_CB, offer);
      else DIEvent.dispatchEvent(DIEventType.GEM_LIST_CHOOSE_LEVEL_CB, offer);
      this.unload();
    });
  }
}
