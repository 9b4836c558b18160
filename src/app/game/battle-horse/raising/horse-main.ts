/*
 * Opens the stable for a hero and switches between its tabs. One object describing the shown hero
 * is created here and handed to each tab, so a change made in one tab is seen by the others. The
 * first tab is open to heroes without a horse, while the rest are refused until the hero rides
 * one.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { ShowBattleHoreseInfo } from '../stable/horse-info';
import { BattleHorseCultivate } from './horse-cultivate';
import { BattleHorseGenetics } from './horse-genetics';
import { BattleHorseInherit } from './horse-inherit';
import { BattleHorseLevel } from './horse-level';

/** Stable of a hero: shows the hero's horse and everything that improves it. */
export class BattleHorse extends GameLayerProxy<CmdMonsterVO> {
  override getUIClass = () => LayerBattleHorse;
  override getUrl = () => 'ui://战马系统/组件_战马_培养系统';
}

const firstTab = { button: '按钮_战马升级', page: '升级', type: BattleHorseLevel };
/** Only for heroes with a horse. */
const otherTabs = [
  { button: '按钮_战马技能遗传', page: '技能遗传', type: BattleHorseGenetics },
  { button: '按钮_战马培养', page: '培养', type: BattleHorseCultivate },
  { button: '按钮_战马传承', page: '传承', type: BattleHorseInherit },
];

class LayerBattleHorse extends GameLayer<BattleHorse> {
  override readonly closesForOthers = true;

  private shown!: ShowBattleHoreseInfo;

  override init(hero: CmdMonsterVO): void {
    this.shown = DI.ModelMgr.ModelBattleHorse.getShowBattleHoreseInfoByCmdMonsterVO(hero);
    // Each tab gets the object before it can be entered, since entering reads it without a check
    // for `undefined`.
    for (const { type } of [firstTab, ...otherTabs]) {
      this.proxy.addTab(type).SetShowBattleHoreseInfo(this.shown);
    }
    this.com.tm(firstTab.button).setClick(() => this.proxy.switchTab(firstTab.type));
    for (const { button, type } of otherTabs) {
      this.com.tm(button).setClick(() => {
        // Checked at each click with the shared id, because the first tab can switch to another
        // hero or take the horse away.
        if (DI.ModelMgr.ModelBattleHorse.getHeroBattleHorse(this.shown.selectMonsterUniqueId)) {
          this.proxy.switchTab(type);
          return;
        }
        DI.showTipFW('骑乘战马后可用');
        this.com.setSelectedPage('标签', firstTab.page);
      });
    }
    this.showFirstTab();
  }

  /** Called when the stable is opened for another hero while it is open. */
  override onReload(hero: CmdMonsterVO): void {
    const shown = DI.ModelMgr.ModelBattleHorse.getShowBattleHoreseInfoByCmdMonsterVO(hero);
    // The tabs keep their reference to this object, so it is filled anew instead of replaced. The
    // explicit `undefined` removes the old team list if the new info has none.
    Object.assign(this.shown, { tlCmdMonsterVOInfo: undefined, ...shown });
    this.showFirstTab();
  }

  private showFirstTab(): void {
    this.com.setSelectedPage('标签', firstTab.page);
    const { ui } = this.proxy.switchTab(firstTab.type)!;
    // If the tab is already open, it must be told to redraw for the new hero. A tab that hasn't
    // been entered yet draws itself on entering.
    if (ui?.isEnter) ui.updateView();
  }
}
