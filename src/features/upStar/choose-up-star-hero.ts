import { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { heroMaterials } from '#app/game/hero/materials/hero-materials';
import type { CmdMonsterVO } from '#app/generated/messages';
import { MaterialChoice } from '#app/widgets/choices/material-choice';
import { MaterialPicker } from '#app/widgets/choices/material-picker';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import type { Int64 } from '#framework/proto/int64';
import type { Component } from '#platform/ui/component';

interface ChooseUpStarHeroParams {
  /** Heroes who can get the star. */
  readonly tlUid: readonly Int64[];
  readonly choosedUid: Int64 | undefined;
}

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The player has selected the hero who gets the star. */
    [DIEventType.UP_STAR_CHOOSE_HERO]: [heroId: Int64];
  }
}

/** Selects which hero of a type gets the star. Sends `UP_STAR_CHOOSE_HERO`. */
export class ChooseUpStarHero extends GameLayerProxy<ChooseUpStarHeroParams> {
  override getUIClass = () => LayerChooseUpStarHero;
  override getUrl = () => 'ui://升星大厅/组件_升星大厅_选择武将';
}

/** The hero who gets the star isn't consumed, so he can be locked or in a team. */
const raisedHero = { ...heroMaterials, obstacle: undefined };

class LayerChooseUpStarHero extends MaterialChoice<ChooseUpStarHeroParams, CmdMonsterVO> {
  protected override pickerFor({ tlUid, choosedUid }: ChooseUpStarHeroParams) {
    const { ModelHero } = DI.ModelMgr;
    const candidates = () => tlUid.flatMap(id => ModelHero.getCmdHeroByUid(id) ?? []);
    this.com.setSelectedPage('武将', tlUid.length > 0);
    return new MaterialPicker(raisedHero, { candidates, max: 1 }, choosedUid ? [choosedUid] : []);
  }

  protected override showPiece(row: Component, hero: CmdMonsterVO): void {
    row.tm('com', ViewHeroItem).updateByVo(hero);
  }

  protected override showCount(): void {}

  protected override take([heroId]: Int64[]): void {
    if (heroId) DI.DIEvent.dispatchEvent(DIEventType.UP_STAR_CHOOSE_HERO, heroId);
  }
}
