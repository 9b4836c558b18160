/*
 * Opens one of two layers over the same design: a list for putting a gem into a hero's slot, or
 * the list for conversions. The first builds on the shared gear list and narrows the general
 * description of gems to the family of the selected tab. Changing the tab refreshes the list,
 * which then reads that description anew.
 */
import { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { Component } from '#platform/ui/component';
import { GearChoice } from '../gear/gear-choice';
import type { GearKind } from '../gear/gear-kind';
import type { GearTabs } from '../gear/gear-tabs';
import type { Gem } from './gem';
import { LayerHeroGemChoice } from './gem-choice';
import { gems } from './gem-kind';
import { type GemListGemMsg, GemListGemType, openMine, showFamilies } from './gem-list-parts';
import { showGemEffect } from './gem-row';

/** Lets the player select a gem, with a tab for each family. */
export class HeroGemList extends GameLayerProxy<GemListGemMsg> {
  override getUIClass = () =>
    this.initParams.type === GemListGemType.GEM_PUT_ON ? LayerHeroGemList : LayerHeroGemChoice;
  override getUrl = () => 'ui://武将/组件_武将_宝石镶嵌_宝石列表';
}

class LayerHeroGemList extends GearChoice<GemListGemMsg, Gem> {
  protected override readonly changes = DIEventType.GEM_LIST;

  private families!: GearTabs;

  /** Limits the list to the selected family. */
  protected override get kind(): GearKind<Gem> {
    // Looked up on each read, so the result follows the tab selected at that moment.
    const family = DI.ModelMgr.ModelGem.getGemAllTypeRef()[this.families.chosen]?.refId;
    const isShown = ({ gemstoneRef }: Gem) => gemstoneRef.gemstoneType === family;
    return {
      ...gems,
      piecesFor: slot => gems.piecesFor(slot).filter(isShown),
      // Wrapping the worn gem in an array lets find drop it if it belongs to another family. The
      // slot then counts as empty on this tab.
      wornAt: place => [gems.wornAt(place)].find(gem => gem && isShown(gem)),
    };
  }

  override init(): void {
    // Has to run before super.init, because reading kind needs the tabs.
    this.families = showFamilies(this.com, this.proxy.initParams, () => this.refresh());
    this.com.tm('btn_more').setClick(openMine);
    super.init();
  }

  protected override heroSlotOf({ monsterUid = 0, pos = 0 }: GemListGemMsg) {
    // A missing hero or slot becomes 0.
    return { heroId: monsterUid, slot: pos };
  }

  protected override showPiece(row: Component, gem: Gem): void {
    showGemEffect(row, gem.gemstoneRef);
    row.setSelectedPage('状态', '宝石镶嵌');
    row.tm('btn_exchange').setClick(() => {
      // Passes on whether the gem is worn, which limits the conversion to this one gem. The list
      // closes, as the conversion dialog takes over.
      DI.CtrlMgr.CtrlHero.HeroGemConvert.load({ hasPutOn: gem.hadPutOn, gem });
      this.unload();
    });
  }
}
