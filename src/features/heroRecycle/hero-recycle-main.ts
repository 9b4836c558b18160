/*
 * Holds the two recycling tabs together with a shop button and a box of rules that the help button
 * shows and hides. The rules are filled in once at the start, so the help button only has to
 * switch their visibility. Tabs are registered first, and then the first one is opened in the same
 * way as by a tap.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { NormalInfoType } from '#app/enum/help-text';
import { linesOf } from '#app/game/normal/normal-info';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { HeroRecycle } from './tab-hero-recycle';
import { HeroRecycleCard } from './tab-hero-recycle-card';

export class HeroRecycleMain extends GameLayerProxy {
  override getUIClass = () => LayerHeroRecycleMain;
  override getUrl = () => 'ui://武将回收/组件_武将回收_主界面';
}

/** Tabs that `btn_1` and `btn_2` open. */
const pages = [HeroRecycle, HeroRecycleCard];

class LayerHeroRecycleMain extends GameLayer<HeroRecycleMain> {
  override readonly closesForOthers = true;
  override readonly tables = ['systemDescRef'] as const;

  override init(): void {
    const { com, proxy } = this;
    const rules = com.tm('com_tip');
    rules.tm('list', List).init(this, (_index, row: Component, text: string) => {
      row.tm('lb_desc').text = text;
    });
    rules.tm('list', List).update(this.rules);
    com.tm('btn_help').setClick(() => {
      rules.visible = !rules.visible;
    });
    com
      .tm('btn_shop')
      .setClick(() =>
        DI.CtrlMgr.getCtrlGameCopy(({ gameCopyExpeditionShop }) => gameCopyExpeditionShop.load('monster')),
      );
    for (const [at, page] of pages.entries()) {
      // Each page must be added before `switchTab` can open it below.
      proxy.addTab(page);
      com.tm2(`btn_${at + 1}`).setClick(() => this.onClickTab(at + 1));
    }
    this.onClickTab(1);
  }

  private get rules(): string[] {
    const row = DI.Ref.RefMgrsystemDescRef.getRef('key', NormalInfoType.wujianghuishou);
    // Headings are dropped and only the plain lines are kept. A missing row gives an empty text.
    return linesOf(row?.desc ?? '').flatMap(({ text, isHeading }) => (isHeading ? [] : text));
  }

  /**
   * Takes the number in the button's name, counted from 1, while pages and the 页签 index count from
   * 0: 2 selects index 1 and opens `HeroRecycleCard`.
   */
  private onClickTab(number: number): void {
    this.com.tm('com_tab').setSelectedIndex('页签', number - 1);
    this.proxy.switchTab(pages[number - 1])?.updateView();
  }
}
