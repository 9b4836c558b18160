/*
 * Keeps the index of the selected tab and draws the titles from it. A tap stores the new index,
 * redraws the tabs and then tells the owner.
 */
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import type { List } from '#platform/ui/list';

/** Small tabs above a list of gear (`tabList` of `ui/穿戴`). */
export class GearTabs {
  private index = 0;

  constructor(
    private readonly list: List,
    private readonly onChosen: () => void,
  ) {
    list.init(this, this.showTab, this.choose);
  }

  /** Index of the selected tab. */
  get chosen(): number {
    return this.index;
  }

  /**
   * Doesn't call `onChosen`: a caller that lists gear by tab fills that list itself.
   */
  show(titles: readonly string[], chosen = 0): void {
    this.index = chosen;
    this.list.update(titles);
  }

  private showTab(index: number, tab: Component, title: string): void {
    tab.tm('title').text = FW.G_W(title);
    tab.setSelectedPage('选中', index === this.index);
  }

  private choose(index: number): void {
    this.index = index;
    this.list.refreshVirtualList();
    this.onChosen();
  }
}
