import { DI } from '#app/controller/di';
import { showBreathing } from '#app/unit-ani/show-breathing';
import type { SkeletonSpAni } from '#app/unit-ani/skeleton-sp-ani';
import { ResourceMgr } from '#engine/resource-mgr';
import { Component } from '#platform/ui/component';
import { Tween } from '#platform/ui/tween';

/** Amount by which a hero's portrait grows for a moment, as a share. */
const cheer = 0.06;

/** Portrait of a hero: a picture, or an animated figure. */
export class HeroPortrait {
  private portrait: SkeletonSpAni | undefined;
  /** Name of the animation on display. */
  private currentSkeletonName = '';

  constructor(private readonly com: Component) {}

  /**
   * Shows a hero.
   *
   * @param skinId - 0 for the default skin. Default: the skin that the player uses for this hero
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

  /** Plays a short animation in which the hero grows. */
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
