import { DI } from '#app/controller/di';
import type { RefRow } from '#app/ref/ref-rows';
import { showBreathing } from '#app/unit-ani/show-breathing';
import type { SkeletonSpAni } from '#app/unit-ani/skeleton-sp-ani';
import { SoldierAni } from '#app/unit-ani/soldier-ani';
import { largePortrait } from '#app/widgets/heroes/large-portrait';
import { Component } from '#platform/ui/component';

/** Preview of a hero with a skin, either as a portrait or as his battle figure. */
export class SkinFigure {
  private skin: RefRow<'skinRef'> | undefined;
  private isFighter = false;
  private portrait: SkeletonSpAni | undefined;
  private fighter: SoldierAni | undefined;

  constructor(
    private readonly com: Component,
    /** Id of the hero in `monsterRef`. */
    private readonly monsterRefId: number,
  ) {}

  /** @param skin - `undefined` for the default skin */
  show(skin: RefRow<'skinRef'> | undefined): void {
    this.skin = skin;
    this.com.setSelectedPage('展示类型', this.isFighter ? '模型' : '立绘');
    if (this.isFighter) this.showFighter();
    else this.showPortrait();
  }

  /** Switches between portrait and battle figure. */
  turn(): void {
    this.isFighter = !this.isFighter;
    this.show(this.skin);
  }

  /** Shows the picture, or an animated figure for heroes who have one. */
  private showPortrait(): void {
    const { com, skin } = this;
    const hero = DI.Ref.RefMgrmonsterRef.getRef('refId', this.monsterRefId);
    const bone = skin ? skin.bone2 : hero?.bone;
    com.tm('anim_hero.img_hero').icon = bone ? '' : largePortrait(this.monsterRefId, skin?.refId);
    com.tm('anim_hero.dg_pos').visible = !!bone;
    if (bone) this.portrait = showBreathing(com.tm('anim_hero.dg_pos', Component), bone, this.portrait);
  }

  private showFighter(): void {
    const own = DI.Ref.RefMgrmonsterScaleRef.getRef('id', this.monsterRefId)?.aniUrl;
    const name = this.skin?.aniUrl ?? own;
    if (!name || this.fighter?.pkgName === `${name}_大`) return;
    this.fighter?.destroy();
    this.fighter = SoldierAni.createHero3(name, false);
    this.com.tm('com_model', Component).addChild(this.fighter.container);
    this.fighter.playBigIdle();
  }

  destroy(): void {
    this.portrait?.destroy();
    this.fighter?.destroy();
  }
}
