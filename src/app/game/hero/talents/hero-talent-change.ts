/*
 * Lists the talents that one slot offers and lets the player take one. The list is drawn once in
 * `init`; each row previews the gain in power by swapping the talent in a copy of the hero's list.
 * `choose` then either activates a first talent directly or asks before replacing one, and both
 * ways end in `take`. Without an unlocked slot, the screen is only for reading.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { CmdMonsterTalent, CmdMonsterVO } from '#app/generated/messages';
import { ViewSkilltem } from '#app/widgets/heroes/view-skilltem';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { StringUtil } from '#framework/string-util';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { canPay } from '../gear/gear-cost';
import { powerGain, showPowerGain } from '../gear/gear-gain';

interface TalentChoiceParams {
  monsterRefId: number;
  site: number;
  /** 0 for a hero whom the player doesn't own. */
  heroId: Int64;
}

/** Lets the player select one of the talents that a slot offers. */
export class HeroTalentChange extends GameLayerProxy<TalentChoiceParams> {
  override getUIClass = () => LayerHeroTalentChange;
  override getUrl = () => 'ui://武将/组件_武将_天赋选择';
}

class LayerHeroTalentChange extends GameLayer<HeroTalentChange> {
  override readonly closesForOthers = true;
  override readonly tables = ['monsterTalentSiteRef', 'monsterTalentLevelRef', 'skillRef'] as const;

  override init({ monsterRefId, site }: TalentChoiceParams): void {
    const row = DI.Ref.RefMgrmonsterTalentSiteRef.getRef(['monsterRefId', 'site'], monsterRefId, site);
    const list = this.com.tm('list', List);
    list.init(this, this.showTalent);
    // The talents are stored by level: a slot at level 2 offers the list at index 2. A slot that
    // isn't unlocked shows level 1, so that the player can look ahead.
    list.update(row?.talent[this.own?.level ?? 1]);
  }

  /**
   * Reads the cache at each access, so a tap on a button works with the hero's state at that time
   * and not with that of the drawing.
   */
  private get hero(): CmdMonsterVO | undefined {
    return DI.CacheMgr.getCmdMonsterVO(this.proxy.initParams.heroId);
  }

  private get own(): CmdMonsterTalent | undefined {
    return this.hero?.talent.find(({ site }) => site === this.proxy.initParams.site);
  }

  private showTalent(_index: number, row: Component, talentRefId: number): void {
    const { hero, own } = this;
    const skill = DI.Ref.RefMgrskillRef.getRef('id', talentRefId);
    row.tm('com_skill_icon', ViewSkilltem).updateByRefId(talentRefId);
    row.tm('lb_name').text = FW.G_W(skill?.name ?? '');
    row.tm('lb_desc').text = FW.G_W(skill?.desc ?? '');
    row.setSelectedPage('选中', own?.talentRefId === talentRefId);
    // `own` exists only once the slot is unlocked; before that there is nothing to put a talent
    // in.
    row.tm('btn_choose').visible = !!own;
    row.tm('btn_choose').setClick(() => this.choose(talentRefId));
    // Leaves out the slot's entry by identity, so `own` must be the very object in `hero.talent`.
    // The new entry is a copy with the same site and level, and the cached hero stays as it is.
    const others = hero?.talent.filter(each => each !== own) ?? [];
    const gain = hero && own ? powerGain(hero, { talent: [...others, { ...own, talentRefId }] }) : 0;
    showPowerGain(row.tm('lb_gain'), gain);
  }

  /** Activates a talent. Replacing another one costs goods, so this asks for confirmation first. */
  private choose(talentRefId: number): void {
    const { heroId, site } = this.proxy.initParams;
    const { ModelHero } = DI.ModelMgr;
    // An unlocked slot without a talent has `talentRefId` 0. Filling it replaces nothing, so it
    // needs neither a price nor a question.
    if (!this.own?.talentRefId) {
      void this.take(() => ModelHero.CmdMonsterTalentLevelUpReqMsg(heroId, site, talentRefId));
      return;
    }
    // Replacing costs the same at every talent level, because the price is always read from the
    // slot's row for level 0. That row also holds the cost of unlocking the slot.
    const price = DI.Ref.RefMgrmonsterTalentLevelRef.getRef(['site', 'level'], site, 0)?.consume ?? [];
    if (!canPay(price)) return;
    // Joins amounts and names: 10 of one item and 100,000 of another become "10悟道果、10万铜钱".
    const words = price.map(({ refId, number }) => BigNum.shortNum(number) + DI.Ref.getItemNameById(refId));
    DI.CtrlMgr.CtrlTip.showPanelTip({
      tip: StringUtil.format(FW.G_W('更换天赋将花费{0}，是否继续？'), words.join('、')),
      isDouble: true,
      // The request goes out only from this callback, so cancelling costs nothing.
      rightCallback: () =>
        this.take(() => ModelHero.CmdMonsterTalentReplaceReqMsg(heroId, site, talentRefId)),
    });
  }

  private async take(request: () => Promise<unknown>): Promise<void> {
    // Closes only after a successful answer; otherwise the list stays open for another try.
    if (await this.askOnce(request)) this.unload();
  }
}
