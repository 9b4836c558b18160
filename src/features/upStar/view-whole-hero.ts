import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { largePortrait } from '#app/widgets/heroes/large-portrait';

/** Large portrait of a hero in his skin. */
export class ViewWholeHero extends ViewHeroItem {
  static override readonly urls = ['ui://武将升星_进阶成功提示/组件_英雄'];

  override setIcon(): void {
    this.tm('icon').icon = largePortrait(this.refId, this.vo?.skinRefId);
  }
}
