/*
 * Offers the heroes that can be consumed to awaken a star and hands the picked ones to the caller.
 * The shared material choice supplies the screen; this layer decides on the candidates and on when
 * a selection is complete. It sends no request itself.
 */
import { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { HeroStuff } from '#app/ref/row-shapes';
import { MaterialPicker } from '#app/widgets/choices/material-picker';
import type { Int64 } from '#framework/proto/int64';
import { needFilter } from '../growth/star-up-material';
import { HeroMaterialChoice, heroMaterialChoiceUrl } from '../materials/hero-material-choice';
import { heroMaterials, spareFirst } from '../materials/hero-materials';

export interface AwakeSelectParams {
  /** The hero whose star is awakened. */
  mId: Int64;
  /**
   * Filters the candidates and sets how many of them must be picked.
   */
  need: HeroStuff;
  /** Called with the selected heroes once there are enough. */
  cb(used: readonly CmdMonsterVO[]): void;
}

/** Lets the player select the heroes that awakening a star consumes. */
export class HeroAwakeHeroSelect extends GameLayerProxy<AwakeSelectParams> {
  override getUIClass = () => LayerHeroAwakeHeroSelect;
  override getUrl = () => heroMaterialChoiceUrl;
}

class LayerHeroAwakeHeroSelect extends HeroMaterialChoice<AwakeSelectParams> {
  protected override pickerFor({ mId, need }: AwakeSelectParams) {
    // The hero being awakened is left out, so he can't be consumed for his own star. The list is
    // built once, and the picker gets the same array each time it asks.
    const heroes = DI.ModelMgr.ModelHero.getAllHeroNoFetter(false, true)
      .filter(needFilter(need))
      .filter(({ monsterUniqueId }) => monsterUniqueId !== mId)
      .sort(spareFirst);
    return new MaterialPicker(heroMaterials, { candidates: () => heroes, max: need.number });
  }

  protected override take(): void {
    const { cb, need } = this.proxy.initParams;
    const { picked } = this.picker;
    // The number must match exactly: with 2 needed, 1 picked hero gives the tip and the callback
    // isn't called.
    if (picked.length === need.number) cb(picked);
    else DI.showTipFW('材料不足');
  }
}
