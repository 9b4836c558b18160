import { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { Need } from '#app/game/hero/growth/star-up-slots';
import { HeroMaterialChoice, heroMaterialChoiceUrl } from '#app/game/hero/materials/hero-material-choice';
import { heroMaterials, spareFirst } from '#app/game/hero/materials/hero-materials';
import type { CmdMonsterStarMaterial } from '#app/generated/messages';
import { MaterialPicker } from '#app/widgets/choices/material-picker';
import type { Int64 } from '#framework/proto/int64';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The player has chosen the heroes that unlock a slot for smelting. */
    [DIEventType.SELECT_SMELT_ITEMS]: [picked: { material: CmdMonsterStarMaterial }];
  }
}

interface HeroSmeltResParams {
  need: Need;
  /** Id of the hero whose slot is unlocked. */
  uid: Int64;
}

/** Popup to choose the heroes that are used up to unlock a slot for smelting. */
export class HeroSmeltRes extends GameLayerProxy<HeroSmeltResParams> {
  override getUIClass = () => LayerHeroSmeltRes;
  override getUrl = () => heroMaterialChoiceUrl;
}

class LayerHeroSmeltRes extends HeroMaterialChoice<HeroSmeltResParams> {
  protected override pickerFor({ need, uid }: HeroSmeltResParams) {
    const { ModelHero } = DI.ModelMgr;
    const choices = ModelHero.getChooseSmeltResHeros(need, uid)
      .map(({ cmdMonsterVO }) => cmdMonsterVO)
      .sort(spareFirst);
    const picked = ModelHero.getTempSmeltMaterial(0)?.monsterUniqueId;
    return new MaterialPicker(heroMaterials, { candidates: () => choices, max: need.number }, picked);
  }

  protected override take(monsterUniqueId: Int64[]): void {
    DI.DIEvent.dispatchEvent(DIEventType.SELECT_SMELT_ITEMS, { material: { index: 0, monsterUniqueId } });
  }
}
