/*
 * Lets the player pick the heroes that one slot consumes for a star. `pickerFor` collects and
 * sorts the candidates and restores an earlier selection, the base class runs the choice, and
 * `take` sends the result as an event instead of changing any hero. The slot's key connects these
 * steps: the selection is read and reported under the same number. If nothing suitable is at hand,
 * a button leads to sources of heroes.
 */
import { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { StrongerPage } from '#app/game/normal/stronger/stronger-page';
import type { CmdMonsterVO } from '#app/generated/messages';
import { MaterialChoice } from '#app/widgets/choices/material-choice';
import { MaterialPicker } from '#app/widgets/choices/material-picker';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { kindOf, type Need } from '../growth/star-up-slots';
import { showHeroMaterial } from './hero-material-choice';
import { heroMaterials, spareFirst } from './hero-materials';

interface HeroUpStarResParams {
  /** Whether this is the main slot. */
  key: boolean;
  /**
   * Its `number` is the most heroes that can be selected for the slot.
   */
  need: Need;
  /** Kind of the hero who gets the star. */
  id: number;
  /** The hero who gets the star. */
  uid: Int64;
  /** Index among the other slots, from 0. */
  index: number;
}

/** Lets the player select heroes for another star. Dispatches `SELECT_UPSTAR_ITEMS`. */
export class HeroUpStarRes extends GameLayerProxy<HeroUpStarResParams> {
  override getUIClass = () => LayerHeroUpStarRes;
  override getUrl = () => 'ui://武将/组件_武将升星材料';
}

class LayerHeroUpStarRes extends MaterialChoice<HeroUpStarResParams, CmdMonsterVO> {
  override init(params: HeroUpStarResParams): void {
    super.init(params);
    this.com.setSelectedPage('武将', this.picker.offered.length > 0);
    this.com.tm('btn_ways').setClick(this.showSources, this);
  }

  protected override pickerFor({ key, need, uid, index, id }: HeroUpStarResParams) {
    const { ModelHero } = DI.ModelMgr;
    // Heroes with an obstacle, such as a lock or a place in a team, stay in the list but move to
    // its end. The others come first, ordered by stars, then level.
    const choices = ModelHero.getChooseUpStarResHeros(key, need, uid, index, id)
      .map(({ cmdMonsterVO }) => cmdMonsterVO)
      .sort(spareFirst);
    // Undefined if nothing was selected for this slot yet.
    const picked = ModelHero.getTempMaterial(this.slot)?.monsterUniqueId;
    return new MaterialPicker(heroMaterials, { candidates: () => choices, max: need.number }, picked);
  }

  protected override showPiece(row: Component, hero: CmdMonsterVO): void {
    showHeroMaterial(row, hero);
  }

  protected override showCount(picked: number, most: number): void {
    this.com.tm('lb_count').text = StringUtil.format(FW.G_W('已选{0}/{1}'), picked, most);
  }

  /** Key of the slot's selection. */
  private get slot(): number {
    // The main slot takes 0, so the others move up by one: index 0 has key 1, and index 2 has key
    // 3. `MaterialPicks` numbers its slots the same way.
    const { key: isMain, index } = this.proxy.initParams;
    return isMain ? 0 : index + 1;
  }

  protected override take(monsterUniqueId: Int64[]): void {
    const { key: isMain, index } = this.proxy.initParams;
    // Carries the index as it was passed in, while `keyIndex` holds the shifted key. For index 2
    // the event has index 2 and `keyIndex` 3.
    const material = { index, monsterUniqueId };
    DI.DIEvent.dispatchEvent(DIEventType.SELECT_UPSTAR_ITEMS, { keyIndex: this.slot, material, isMain });
  }

  /** Shows where to get suitable heroes. */
  private showSources(): void {
    const { key: isMain, need, id } = this.proxy.initParams;
    // The main slot asks for the same kind as the hero who gets the star. For other slots `kindOf`
    // may give no single kind, and then the general page for resources opens instead of the
    // sources of one hero.
    const kind = isMain ? id : kindOf(need, id);
    this.unload();
    if (kind) DI.CtrlMgr.CtrlBag.showItemFrom(kind);
    else DI.CtrlMgr.CtrlNormal.normalHeroStrongerMain.load(StrongerPage.resources);
  }
}
