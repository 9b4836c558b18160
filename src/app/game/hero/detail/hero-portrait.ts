import { DI } from '#app/controller/di';
import { showBreathing } from '#app/unit-ani/show-breathing';
import type { SkeletonSpAni } from '#app/unit-ani/skeleton-sp-ani';
import { ResourceMgr } from '#engine/resource-mgr';
import { Component } from '#platform/ui/component';
import { Tween } from '#platform/ui/tween';

/** How much a hero grows for a moment when he is cheered. */
const cheer = 0.06;

/** The hero on the stage: his large picture, or a figure that breathes. */
export class HeroPortrait {
  private portrait: SkeletonSpAni | undefined;
  /** The skeleton that is shown. */
  private currentSkeletonName = '';

  constructor(private readonly com: Component) {}

  /**
   * Shows a kind of hero.
   *
   * @param skinId - 0 for his own look; without it he wears what the player's heroes of this kind do
   */
  show(monsterRefId: number, skinId = DI.ModelMgr.ModelHero.getCurSkinRefId(monsterRefId)): void {
    const row = DI.Ref.RefMgrmonsterRef.getRef('refId', monsterRefId);
    const skin = skinId ? DI.Ref.RefMgrskinRef.getRef('refId', skinId) : undefined;
    const { bone, bustUrl = '' } = skin ?? row ?? {};
    const picture = this.com.tm('img_hero');
    picture.icon = bone ? '' : ResourceMgr.handlePath(bustUrl);
    picture.visible = !bone;
    this.com.tm('anim_hero').visible = !!bone;
    if (!bone || bone.name === this.currentSkeletonName) return;
    this.currentSkeletonName = bone.name;
    this.portrait = showBreathing(this.com.tm('anim_hero.dg_pos', Component), bone, this.portrait);
  }

  /** Lets him swell with pride. */
  cheer(): void {
    const picture = this.com.tm('img_hero');
    const hero = picture.visible ? picture : this.portrait?.container;
    if (!hero) return;
    Tween.kill(hero);
    Tween.to(0, Math.PI, 0.3, {
      target: hero,
      onStep: angle => hero.setScale(1 + cheer * Math.sin(angle) * 0.4, 1 + cheer * Math.sin(angle)),
    });
  }

  destroy(): void {
    this.portrait?.destroy();
  }
}
