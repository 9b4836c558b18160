/*
 * Shows one hero with the horse, its attributes, skills and level progress, and starts the actions
 * on it. Which hero is shown comes from an object shared with the other tabs, so switching heroes
 * here changes them too. Cache events, the replacement popup and hero switches all end in one full
 * redraw, which reads the current state again instead of patching single widgets.
 */
import { DI } from '#app/controller/di';
import { NormalInfoType } from '#app/enum/help-text';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { showBadge } from '#app/game/red-dot/show-badge';
import type { CmdBattleHorseVO, CmdMonsterVO } from '#app/generated/messages';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { ProgressBar } from '#platform/ui/progress-bar';
import { awakenableQuality } from '../stable/horse-numbers';
import { showLargeHorse } from '../widgets/show-horse';
import { showHorseAttributes } from '../widgets/show-horse-attributes';
import { showSkills } from '../widgets/show-skills';
import { HorseTab, HorseTabProxy } from './horse-tab';

/** Tab with a hero's horse: leveling up, replacing and awakening it. */
export class BattleHorseLevel extends HorseTabProxy {
  override getUIClass = () => TabBattleHorseLevel;
  override getUrl = () => 'ui://战马系统/组件_战马_战马升级';
}

class TabBattleHorseLevel extends HorseTab<BattleHorseLevel> {
  override init(): void {
    const { com } = this;
    const { CtrlBag, CtrlBattleHorse, CtrlNormal } = DI.CtrlMgr;
    // Looks up the horse at the time of the click, not when the button is set up, since the hero
    // or the horse may have changed in between. Without a horse the click does nothing.
    const withHorse = (act: (horse: CmdBattleHorseVO) => void) => () => {
      if (this.ridden) act(this.ridden);
    };
    com.tm('武将列表', List).init(this, this.heroRender, this.clickHero);
    com.tm('按钮_战马图鉴').setClick(() => CtrlBattleHorse.BattleHorseTujian.load());
    com.tm('按钮_战马马厩').setClick(() => CtrlBattleHorse.BattleHorseCardPool.load());
    com.tm('按钮_战马包裹').setClick(() => CtrlBag.BagMain.load({ tab: '战马' }));
    com.tm('按钮_帮助').setClick(() => CtrlNormal.showInfoDialog(NormalInfoType.zhanmashengji));
    com.tm('按钮_左箭头').setClick(() => this.switchHero(-1));
    com.tm('按钮_右箭头').setClick(() => this.switchHero(1));
    com.tm('按钮_战马分享').setClick(withHorse(horse => CtrlBattleHorse.BattleHorseShare.load(horse)));
    com.tm('按钮_加成总览').setClick(withHorse(horse => CtrlBattleHorse.openBattleHorseAttribute(horse)));
    com.tm('按钮_战马觉醒').setClick(
      withHorse(({ uniqueId }) =>
        CtrlBattleHorse.openBattleHorseAwake({
          _selectUniqueId: uniqueId,
          _callbackCaller: this,
          _callback: () => {},
        }),
      ),
    );
    com.tm('按钮_升级').setClick(withHorse(horse => this.levelUp(horse)));
    // The replace button and the horse picture open the same popup, which redraws this tab once
    // the hero has changed or lost the horse.
    for (const name of ['按钮_战马_替换', '组件_战马形象.按钮_战马']) {
      com.tm(name).setClick(() =>
        CtrlBattleHorse.openBattleHorseReplace({
          _selectMonsterUniqueId: this.shown.selectMonsterUniqueId,
          _callbackCaller: this,
          _callback: this.updateView,
        }),
      );
    }
  }

  override enter(): void {
    super.enter();
    // An updated horse matters only if it is the ridden one, so that event goes through a filter.
    // An added horse can change the red dots for free and better horses, and items change the
    // owned fodder and the awakening cost, so those two redraw directly.
    this.listen(DI.CacheMgr.updated, 'CmdBattleHorseVO', this.updateCmdBattleHorseVO);
    this.listen(DI.CacheMgr.added, 'CmdBattleHorseVO', this.updateView);
    this.listen(DI.CacheMgr.changed, 'CmdItemVO', this.updateView);
    showBadge(this, this.com.tm('按钮_战马包裹'), RedDotType.RDBagBattleHorse);
    this.updateView();
  }

  /**
   * Not private, because the stable's layer also calls it when it is reopened for another hero.
   */
  updateView(): void {
    const { com } = this;
    const { showFormationIndex: index, tlCmdMonsterVOInfo: heroes = [], selectMonsterUniqueId } = this.shown;
    com.setSelectedPage('上阵武将', index < 0 ? '未上阵' : '上阵');
    // An index of -1 means that the hero isn't in the main team. There is no list to step through
    // then, so a single icon stands in for it.
    if (index < 0) {
      com.tm('英雄图标', ViewHeroItem).updateByVo(DI.CacheMgr.getCmdMonsterVO(selectMonsterUniqueId));
    } else {
      com.tm('武将列表', List).update(heroes);
    }
    // For the first hero this reads `heroes[-1]`, which is `undefined` and hides the arrow.
    this.showArrow('向左', '按钮_左箭头', heroes[index - 1]);
    // The check for a negative index is needed here: -1 + 1 is 0, which would offer the first hero
    // of the team as the neighbour of a hero outside it.
    this.showArrow('向右', '按钮_右箭头', index < 0 ? undefined : heroes[index + 1]);
    this.updateHeroBattleHorse();
  }

  private updateCmdBattleHorseVO({ uniqueId }: CmdBattleHorseVO): void {
    if (uniqueId === this.ridden?.uniqueId) this.updateView();
  }

  // ---- Heroes

  /** Shows an arrow to another hero, with a red dot if that hero has a horse. */
  private showArrow(page: string, button: string, hero: CmdMonsterVO | undefined): void {
    const { ModelBattleHorse } = DI.ModelMgr;
    this.com.setSelectedPage(page, !!hero);
    const rides = hero && ModelBattleHorse.getHeroBattleHorse(hero.monsterUniqueId);
    this.com.tm(button).setSelectedPage('红点', !!rides);
  }

  private heroRender(index: number, row: Component, hero: CmdMonsterVO): void {
    row.tm('com_icon', ViewHeroItem).updateByVo(hero);
    row.setSelectedPage('选中', index === this.shown.showFormationIndex);
  }

  private clickHero(index: number): void {
    // Turns the clicked position into a step: clicking row 3 while row 1 is shown gives 2.
    this.switchHero(index - this.shown.showFormationIndex);
  }

  switchHero(step: number): void {
    const index = this.shown.showFormationIndex + step;
    const hero = this.shown.tlCmdMonsterVOInfo?.[index];
    // A step past either end, or a missing hero list, leaves the shared state untouched.
    if (!hero) return;
    const { ModelBattleHorse } = DI.ModelMgr;
    // Index and id have to change together, because the list and the arrows go by the index while
    // the horse is looked up by the id.
    ModelBattleHorse.updateShowBattleHorseInfoSelectHeroIndex(this.shown, index);
    ModelBattleHorse.updateShowBattleHorseInfoSelectMonsterUniqueId(this.shown, hero.monsterUniqueId);
    // Replaces the remembered record with the new hero's. Otherwise the next update would be
    // compared with the previous hero's record, and that first change would show no floating text.
    this.followRider();
    this.updateView();
  }

  // ---- Horse

  private updateHeroBattleHorse(): void {
    const { com, ridden } = this;
    const { ModelBattleHorse } = DI.ModelMgr;
    const free = ModelBattleHorse.getAllFreeBattleHorse();
    const panel = com.tm('组件_战马形象', Component);
    // The tab and the horse panel each have a page of this name, so both must be set.
    for (const each of [com, panel]) each.setSelectedPage('状态', ridden ? '骑乘' : '未骑乘');
    // Without a horse, the dot tells that at least one free horse is available to ride.
    panel.setSelectedPage('红点', !ridden && free.length > 0);
    if (!ridden) return;
    const { att, quality, tlBattleHorseSkillInfo } = ModelBattleHorse.getBattleHorseInfo(
      ridden.refId,
      ridden,
    );
    showHorseAttributes(com.tm('战马属性列表', List), att);
    const options = { horse: ridden, owner: this.proxy };
    showSkills(com.tm('战马技能列表', List), tlBattleHorseSkillInfo, options);
    showLargeHorse(panel, ridden);
    this.showFodder(ridden);
    const cost = DI.Ref.setting('battleHorseConfigRef', 'awakeCost');
    // The comparison is for equality, so horses of a higher quality don't get the awakening button
    // either. The cost is checked only for horses that can awaken.
    const canAwake = quality === awakenableQuality;
    com.setSelectedPage('觉醒', canAwake);
    com.tm('按钮_战马觉醒').setSelectedPage('红点', canAwake && DI.ModelMgr.ModelBag.checkGoodsEnough(cost));
    const hasBetter = ModelBattleHorse.compareBattleHorseQuality(ridden, free);
    com.tm('按钮_战马_替换').setSelectedPage('红点', hasBetter);
  }

  /** Shows the progress to the next level, and the fodder that it needs. */
  private showFodder({ level, exp }: CmdBattleHorseVO): void {
    const { com } = this;
    const { ModelBag, ModelBattleHorse } = DI.ModelMgr;
    const isMaxlv = ModelBattleHorse.isMaxlv(level);
    // The cost of a level is in the row of the level to reach: a horse at level 7 reads row 8. At
    // the maximum there is no next row to rely on, so the current one is used.
    const row = DI.Ref.RefMgrbattleHorseLevelRef.getRef('level', isMaxlv ? level : level + 1)!;
    const bar = com.tm('组件_战马形象.经验进度条', ProgressBar);
    bar.max = row.levelUpNeedExp;
    // With 500 needed and 120 gained, the bar shows 120 of 500 and the label asks for 380. At the
    // maximum level the bar is full and the label asks for 0.
    bar.value = isMaxlv ? row.levelUpNeedExp : exp;
    const owned = ModelBag.getBagItemNum(row.levelUpGoodRefId);
    ModelBag.setResIcon(com.tm('升级消耗粮草'), row.levelUpGoodRefId, false);
    com
      .tm('文本_消耗', Label)
      .setVar('n', isMaxlv ? 0 : row.levelUpNeedExp - exp)
      .setVar('h', owned)
      .flushVars();
    // One unit of fodder is enough for the dot, even if the level needs more. This matches the
    // condition under which `levelUp` sends its request.
    com.tm('按钮_升级').setSelectedPage('红点', !isMaxlv && owned > 0);
  }

  private levelUp({ level, uniqueId }: CmdBattleHorseVO): void {
    const { ModelBag, ModelBattleHorse } = DI.ModelMgr;
    // This check has to come first, because the lookup of `level + 1` below assumes that the row
    // exists.
    if (ModelBattleHorse.isMaxlv(level)) {
      DI.showTipFW('已满级');
      return;
    }
    const { levelUpGoodRefId } = DI.Ref.RefMgrbattleHorseLevelRef.getRef('level', level + 1)!;
    if (ModelBag.getBagItemNum(levelUpGoodRefId)) {
      // The result isn't awaited here. The tab redraws when the cache reports the horse as
      // updated.
      void ModelBattleHorse.requestCmdBattleHorseLevelUpReqMsg(uniqueId);
    } else {
      DI.showTipFW('粮草不足');
    }
  }
}
