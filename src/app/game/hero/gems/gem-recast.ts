/*
 * Lets the player reroll a hero's combined bonuses and compare the current ones, in the upper
 * half, with the result in the lower half. A roll only fills the preview in the hero's record;
 * accepting it is a separate request. The chosen lock lives in this layer, not in the record, and
 * decides both the price and the number sent with a roll. Each new record of the hero passes
 * through show, which redraws both halves and the costs.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { textColor } from '#app/enum/colours';
import { NormalInfoType } from '#app/enum/help-text';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import type { Int64 } from '#framework/proto/int64';
import { Component } from '#platform/ui/component';
import { followHero } from '../gear/follow-hero';
import { canPay, showNeed } from '../gear/gear-cost';
import { four, pair } from './gem-effects';
import { showCombinations } from './show-combinations';

/**
 * The position gives the button and page number: index 0 is lock 1 for the pair, index 1 is lock 2
 * for the four.
 */
const locks = [pair, four];

/** Rerolls the combined bonuses of a hero's gems. The player can accept the result or try again. */
export class HeroGemSlotRecast extends GameLayerProxy<Int64> {
  override getUIClass = () => LayerHeroGemSlotRecast;
  override getUrl = () => 'ui://武将/组件_武将_宝石镶嵌_槽位重铸';
}

class LayerHeroGemSlotRecast extends GameLayer<HeroGemSlotRecast> {
  override readonly closesForOthers = true;

  private hero!: CmdMonsterVO;
  /** Number of gems in the locked combination; 0 for none. */
  private locked = 0;

  override init(): void {
    const { com } = this;
    const { CtrlHero, CtrlNormal } = DI.CtrlMgr;
    com.tm('btn_help').setClick(() => CtrlNormal.showInfoDialog(NormalInfoType.baoshichongzhu));
    com.tm('btn_preview').setClick(() => CtrlHero.HeroGemBuffList.load());
    for (const [at, number] of locks.entries()) {
      com.tm(`com_up.btn_lock${at + 1}`).setClick(() => this.toggleLock(number));
    }
    // Cancelling a result means rolling again, so both buttons share one handler and the same
    // costs.
    for (const name of ['btn_reborn', 'btn_cancel']) com.tm(name).setClick(this.recast, this);
    com.tm('btn_sure').setClick(this.take, this);
  }

  override enter(heroId: Int64): void {
    followHero(this, heroId, hero => this.show(hero));
    this.listen(DI.CacheMgr.changed, 'CmdItemVO', this.showCosts);
    this.listen(DI.CacheMgr.updated, 'CmdPlayerVO', this.showCosts);
  }

  private show(hero: CmdMonsterVO): void {
    const { com, locked } = this;
    // A hero without a mount gets two empty lists.
    const { tlCmdAttributeInfo: now = [], preview = [] } = hero.gemstone ?? {};
    this.hero = hero;
    // With 4 locked, this keeps just the entry whose number is 4. The lower half shows it until a
    // preview exists, so the player sees what will survive the roll.
    const kept = now.filter(({ number }) => number === locked);
    com.setSelectedPage('状态', preview.length ? '确定' : '重铸前');
    for (const [at, number] of locks.entries()) {
      com.tm('com_up').setSelectedPage(`锁${at + 1}`, number === locked ? '关' : '开');
    }
    com.tm('com_up').setSelectedPage('显示锁', true);
    com.tm('com_down').setSelectedPage('显示锁', false);
    showCombinations(com.tm('com_up', Component), now, this.proxy);
    showCombinations(com.tm('com_down', Component), preview.length ? preview : kept, this.proxy);
    this.showCosts();
  }

  private toggleLock(number: number): void {
    if (this.locked && this.locked !== number) {
      DI.showTipFW('只能锁定一个属性');
      return;
    }
    // A different lock was refused above, so a lock that is set here is the tapped one and gets
    // released.
    this.locked = this.locked ? 0 : number;
    // The lock pages, the lower half and the price all depend on the lock.
    this.show(this.hero);
  }

  private get costs(): readonly Goods[] {
    // Entry 0 is the price without a lock, entry 1 the price with one.
    return DI.ModelMgr.ModelGem.setting('recastingCost')[this.locked ? 1 : 0];
  }

  private showCosts(): void {
    const { com } = this;
    for (const [at, cost] of this.costs.entries()) {
      showNeed(com.tm(`ld_icon${at + 1}`), com.tm(`lb_num${at + 1}`), cost, textColor.Green);
    }
  }

  private async recast(): Promise<void> {
    if (!canPay(this.costs)) return;
    await this.askOnce(() =>
      DI.ModelMgr.ModelGem.CmdGemstoneRecastingReqMsg(this.hero.monsterUniqueId, this.locked),
    );
  }

  private async take(): Promise<void> {
    await this.decideOnce(() =>
      DI.ModelMgr.ModelGem.CmdGemstoneRecastingAgreeReqMsg(this.hero.monsterUniqueId),
    );
  }
}
