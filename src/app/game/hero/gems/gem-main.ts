/*
 * Runs the screen for one hero's gem mount, where the player unlocks or raises it, fills its slots
 * and reads its bonuses. The hero followed in enter reaches show, which stores the record and
 * redraws the screen. The getters job, level, next and costs derive from that stored record on
 * each read, so no second copy has to be kept in step. A change of the gem list redraws
 * everything, while item and player changes redraw just the price. Raising sends a request and
 * leaves the redraw to these listeners and the followed hero.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { NormalInfoType } from '#app/enum/help-text';
import { BagPageName } from '#app/game/bag/main/bag-page-name';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { AttributeEffect, Goods } from '#app/ref/row-shapes';
import { bonusSources } from '#app/utils/attributes/fight-power-utils';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { StringUtil } from '#framework/string-util';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { ProgressBar } from '#platform/ui/progress-bar';
import { followHero } from '../gear/follow-hero';
import { TeamAvatars } from '../gear/team-avatars';
import { unlocks } from '../gear/unlocks';
import { wornFamilies } from './gem-effects';
import { GemListGemType } from './gem-list-parts';
import { GemSlots } from './gem-slots';
import { bonusesAt, levelsOf, progressAt } from './mount-levels';
import { showCombinations } from './show-combinations';
import { showMountPrice } from './show-mount-price';

/** Gem mount of a hero, with its bonuses and upgrades. */
export class HeroGemMain extends GameLayerProxy<Int64> {
  override getUIClass = () => LayerHeroGemMain;
  override getUrl = () => 'ui://武将/组件_武将_宝石镶嵌_主界面';
}

class LayerHeroGemMain extends GameLayer<HeroGemMain> {
  override readonly closesForOthers = true;

  /**
   * Assigned at the start of show. The getters below read it, so they must not be used before the
   * first show.
   */
  private hero!: CmdMonsterVO;
  private followed!: ReturnType<typeof followHero>;
  private avatars!: TeamAvatars;
  private slots!: GemSlots;

  override init(): void {
    const { com } = this;
    const { CtrlBag, CtrlHero, CtrlNormal } = DI.CtrlMgr;
    const { ModelHero } = DI.ModelMgr;
    for (const name of ['btn_lock', 'btn_unlock_up']) com.tm(name).setClick(this.raise, this);
    for (const name of ['btn_lock_gem_bag', 'btn_unlock_gem_bag']) com.tm(name).setClick(this.openBag, this);
    com.tm('btn_lock_gem_get').setClick(() => {
      // The first row of the gem table represents gems in general, so the table needs at least one
      // row.
      CtrlBag.showItemFrom(DI.Ref.RefMgrgemstoneRef.getRefAll()[0].refId);
    });
    com.tm('btn_word').setClick(() => CtrlHero.HeroGemReset.load(this.hero.monsterUniqueId));
    com.tm('btn_unlock_reborn').setClick(() => CtrlHero.HeroGemSlotRecast.load(this.hero.monsterUniqueId));
    com.tm('btn_unlock_preview').setClick(() => CtrlHero.HeroGemBuffList.load());
    com.tm('btn_unlock_help').setClick(() => CtrlNormal.showInfoDialog(NormalInfoType.baoshixiangqian));
    this.slots = new GemSlots(com, place => this.openSlot(place));
    this.avatars = new TeamAvatars(com, {
      fromStar: unlocks.gems().star,
      // A badge appears if the mount can be raised or a gem can be put on; either one is enough.
      hasBadge: hero => ModelHero.getHeroGemCanUnlockOrUp(hero) || ModelHero.getHeroGemCanPutOn(hero),
      // The field is read at the moment of the tap, so it need not be set yet when this callback
      // is created.
      choose: ({ monsterUniqueId }) => this.followed.turnTo(monsterUniqueId),
    });
  }

  override enter(heroId: Int64): void {
    this.followed = followHero(this, heroId, hero => this.show(hero));
    this.listen(DI.DIEvent, DIEventType.GEM_LIST, () => this.show(this.hero));
    this.listen(DI.CacheMgr.changed, 'CmdItemVO', this.showPrice);
    this.listen(DI.CacheMgr.updated, 'CmdPlayerVO', this.showPrice);
    this.listen(DI.DIEvent, DIEventType.GOT_GET_WAY_CALL, refId => {
      // Closes the layer if the event names one of the goods in the current price. Other goods
      // leave it open.
      if (this.costs.some(cost => cost.refId === refId)) this.unload();
    });
  }

  override onReload(heroId: Int64): void {
    this.followed.turnTo(heroId);
  }

  // ---- Hero

  private get job(): number {
    // A hero without a matching row counts as job 0.
    return DI.Ref.RefMgrmonsterRef.getRef('refId', this.hero.monsterRefId)?.type ?? 0;
  }

  private get level(): number {
    return this.hero.gemstone?.level ?? 0;
  }

  private get next(): RefRow<'gemstoneSystemRef'> | undefined {
    // Rows start at level 1, so the current level used as an index gives the row after it: at
    // level 3, index 3 holds level 4. At the maximum the index is past the end and the result is
    // undefined, which the other methods take as "no next level".
    return levelsOf(this.job)[this.level];
  }

  private show(hero: CmdMonsterVO): void {
    // Must come before the destructuring below, because job and level are computed from this
    // field.
    this.hero = hero;
    const { com, job, level } = this;
    const { ModelGem, ModelHero } = DI.ModelMgr;
    com.setSelectedPage('解锁', level > 0);
    com.tm('ld_hero_type').icon = ResourceMgr.handlePath(ModelGem.setting('monsterTypeIcons')[job]);
    com.tm('lb_lv').text = level
      ? `${level}${FW.G_W('级')}`
      : FW.G_W(ModelGem.setting('monsterTypeTitles')[job]);
    const canRaise = ModelHero.getHeroGemCanUnlockOrUp(hero);
    for (const name of ['btn_lock', 'btn_unlock_up']) com.tm(name).setSelectedPage('红点', canRaise);
    // The row of the current level is at level - 1. At level 0 that is index -1, which finds
    // nothing, so no slot is unlocked.
    this.slots.show(hero, levelsOf(job)[level - 1]?.number ?? 0);
    this.avatars.show(hero);
    this.showPrice();
    if (level) this.showGains();
    else this.showFirstGain();
  }

  private showFirstGain(): void {
    const effect = this.next?.extraEffect[0];
    if (!effect) return;
    const gain = GameConsts.getAttrValue(effect) + FW.G_W(GameConsts.getAttrName(effect.type));
    this.com.tm('lb_lock_add_tip').text = StringUtil.format(FW.G_W('激活后获得{0}加成'), gain);
  }

  /**
   * Needs a level above 0. That guarantees that hero.gemstone exists, since a missing one counts
   * as level 0, and it is why the assertions below hold.
   */
  private showGains(): void {
    const { com, job, level, next } = this;
    const { gemstone } = this.hero;
    const levels = levelsOf(job);
    com.tm('icon_unlock_pb', ProgressBar).value = progressAt(levels, level);
    com.tm('btn_unlock_up').visible = !!next;
    com.setSelectedPage('满级', !next);
    const step = next?.extraEffect[0];
    const list = com.tm('list_unlock_prop', List);
    list.init(this, (_index, row: Component, effect: AttributeEffect) => {
      // Marks the row whose attribute the next level raises. At the maximum level step is
      // undefined, so no row is marked.
      const isNext = effect.type === step?.type;
      row.tm('ld_icon').icon = GameConsts.getAttrIcon(effect.type);
      row.tm('lb_name').text = `${FW.G_W(GameConsts.getAttrName(effect.type))}:`;
      row.tm('lb_value').text = GameConsts.getAttrValue(effect, 2, true);
      row.tm('com_unlock_next_prop').visible = isNext;
      row.tm('com_unlock_next_prop.lb_value_next').text = `+${GameConsts.getAttrValue(step, 2, true)}`;
    });
    list.update(bonusesAt(levels, level, job));
    const worn = wornFamilies(bonusSources.rows, gemstone!);
    showCombinations(
      com.tm('com_unlock_slot_prop', Component),
      gemstone!.tlCmdAttributeInfo,
      this.proxy,
      worn,
    );
  }

  // ---- Next level

  /** Costs of the next level. At the maximum level, those of the last one. */
  private get costs(): readonly Goods[] {
    return (this.next ?? levelsOf(this.job).at(-1))?.cost ?? [];
  }

  private showPrice(): void {
    // Level 0 is tested first because it also has a next level and would otherwise count as
    // 'next'. Level 0 gives 'first', a level with a row after it 'next', and the maximum 'none'.
    showMountPrice(this.com, this.costs, !this.level ? 'first' : this.next ? 'next' : 'none');
  }

  private async raise(): Promise<void> {
    // The button disappears a moment after the last level.
    if (!this.next) return;
    // The sound plays only if the request succeeded.
    if (await DI.ModelMgr.ModelGem.CmdGemstoneSystemUpgradeReqMsg(this.hero.monsterUniqueId)) {
      DI.CtrlMgr.CtrlAudio.playSound('sound_ui_wear');
    }
  }

  // ---- Gems

  private openSlot(pos: number): void {
    // Finds the first row whose slot count equals this position, which is the level that opens the
    // slot. If slot 2 first appears at level 10, a mount at level 1 gets the tip with 10. A
    // position without such a row is not blocked here.
    const row = levelsOf(this.job).find(({ number }) => number === pos);
    if (row && row.level > this.level) {
      DI.showTip(StringUtil.format(FW.G_W('镶嵌等级{0}级解锁'), row.level));
      return;
    }
    const set = this.hero.gemstone?.tlCmdGemstoneInfo.find(({ location }) => location === pos);
    // The name of the gem in the slot becomes chooseTab, so the list opens on the family the hero
    // already wears there.
    const gem = DI.Ref.RefMgrgemstoneRef.getRef('refId', set?.gemstoneRefId);
    DI.CtrlMgr.CtrlHero.HeroGemList.load({
      type: GemListGemType.GEM_PUT_ON,
      pos,
      monsterUid: this.hero.monsterUniqueId,
      chooseTab: gem?.gemstoneName,
    });
  }

  private openBag(): void {
    this.unload();
    DI.CtrlMgr.CtrlBag.BagMain.load({ tab: BagPageName.Gem });
  }
}
