import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { largePortrait } from '#app/widgets/heroes/large-portrait';

/** A hero in whole figure, in what he wears. */
export class ViewWholeHero extends ViewHeroItem {
  static override readonly urls = ['ui://武将升星_进阶成功提示/组件_英雄'];

  override setIcon(): void {
    this.tm('icon').icon = largePortrait(this.refId, this.vo?.skinRefId);
  }
}
