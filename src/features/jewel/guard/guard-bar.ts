/*
 * Fills the tab bar of the four guards and switches pages. The bar keeps no selection of its own:
 * the page in the view decides which group is shown and which tab is marked. A tap goes to
 * `openPage` of the view, whose `show` then redraws the bar.
 */
import { DI } from '#app/controller/di';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { LayerJewelFourGuard } from './four-guard';
import { GuardPage } from './guard-page';

/**
 * Pages in three groups: for the hero, for the chosen bead, and for an empty slot. The bar shows one group at a time.
 */
const entries = [
  { page: GuardPage.overview, group: 0, title: '属性总览' },
  { page: GuardPage.formations, group: 0, title: '阵法激活' },
  { page: GuardPage.details, group: 1, title: '宝珠详情' },
  { page: GuardPage.enhancement, group: 1, title: '宝珠强化' },
  { page: GuardPage.smelting, group: 1, title: '宝珠神炼' },
  { page: GuardPage.equipping, group: 2, title: '宝珠装备' },
] as const;
type Entry = (typeof entries)[number];

/** Buttons below the four guards, which open the pages of one group. */
export class GuardBar {
  private readonly list: List;

  constructor(private readonly view: LayerJewelFourGuard) {
    this.list = view.com.tm('list_tab', List);
    this.list.init(this, this.showKey, this.choose);
  }

  show(): void {
    const shown = entries.find(({ page }) => page === this.view.page);
    // On the smelting page, group 1 is found, so the tabs for details, enhancement and smelting
    // appear, in the order of `entries`. Tab indices therefore count within the group.
    this.list.update(entries.filter(({ group }) => group === shown?.group));
  }

  private showKey(_index: number, key: Component, { page, title }: Entry): void {
    const { bead } = this.view;
    // False without a chosen bead, as in groups 0 and 2. The result matters for the enhancement
    // tab alone.
    const canEnhance = !!bead && DI.ModelMgr.ModelJewel.checkJewelCanUp(bead.beadUniqueId);
    key.tm('title').text = FW.G_W(title);
    key.setSelectedPage('选中', page === this.view.page);
    key.setSelectedPage('红点', page === GuardPage.enhancement && canEnhance);
  }

  private choose(_index: number, _key: Component, { page }: Entry): void {
    const { view } = this;
    if (page === view.page) return;
    // A kind without a successor can't be smelted. The tap then shows a tip and the page stays.
    const canSmelt = !!view.bead && !!DI.ModelMgr.ModelJewel.kindOf(view.bead)?.smeltNextRefId;
    if (page === GuardPage.smelting && !canSmelt) DI.showTipFW('当前宝珠无法神炼');
    else view.openPage(page);
  }
}
