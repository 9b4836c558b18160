/*
 * Draws the tab buttons of the hero screen and switches between its pages. The selected tab is
 * kept only in the controller of the component, which `page` reads and `choose` sets. `show` must
 * have supplied a hero before buttons are drawn or tapped.
 */
import { DI } from '#app/controller/di';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { Component } from '#platform/ui/component';
import type { List } from '#platform/ui/list';
import type { Readiness } from '../growth/readiness';

/** Tabs of the hero screen, in the order of its controller 标签. */
export enum HeroPage {
  /**
   * The values 0 to 3 serve directly as controller indices, so their order must match it.
   */
  training,
  stars,
  books,
  weapons,
}

interface HeroTab {
  page: HeroPage;
  readiness?(hero: CmdMonsterVO): Readiness;
  /** Returns whether the tab has nothing left to do. */
  isDone?(hero: CmdMonsterVO): boolean;
}

const tabs: readonly HeroTab[] = [
  { page: HeroPage.training, readiness: hero => DI.ModelMgr.ModelHero.getHeroCanRankOrLvUp(hero) },
  {
    page: HeroPage.stars,
    readiness: hero => DI.ModelMgr.ModelHero.getHeroCanStarUp(hero),
    isDone: ({ star, monsterRefId }) => star >= DI.ModelMgr.ModelHero.getMaxStarById(monsterRefId),
  },
  { page: HeroPage.books, readiness: hero => DI.ModelMgr.ModelHero.getHeroCanLearn(hero) },
  { page: HeroPage.weapons },
];

/** Buttons for the tabs. */
export class HeroTabs {
  private hero!: CmdMonsterVO;

  constructor(
    private readonly com: Component,
    private readonly list: List,
    private readonly onChange: () => void,
  ) {
    list.init(this, this.showTab, this.choose);
  }

  get page(): HeroPage {
    return this.com.tmc('标签').selectedIndex;
  }

  show(hero: CmdMonsterVO): void {
    // Stored before the update, as `showTab` reads it for each button.
    this.hero = hero;
    this.list.update(tabs);
  }

  private showTab(_index: number, key: Component, { page, readiness, isDone }: HeroTab): void {
    const { hero } = this;
    key.setSelectedIndex('标签', page);
    key.setSelectedPage('button', page === this.page);
    key.setSelectedPage('红点', !!readiness && readiness(hero).num > 0);
    key.setSelectedPage('满级', !!isDone?.(hero));
  }

  private choose(_index: number, _key: Component, { page, isDone }: HeroTab): void {
    if (page === this.page) return;
    // A finished tab can't be opened by a tap, for example stars at the hero's maximum. A tip
    // appears instead.
    if (isDone?.(this.hero)) {
      DI.showTipFW('已达星级上限');
      return;
    }
    this.com.setSelectedIndex('标签', page);
    // Called after the index has changed, because the listener reads `page`.
    this.onChange();
  }
}
