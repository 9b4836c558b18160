/*
 * Shows a hero's stars and raises the level of the selected one by consuming other heroes. The
 * followed hero's record and the selected star number are the state from which everything is
 * drawn: a changed hero redraws all of it, a tap on a star just the star part. Awakening goes from
 * the button through hero selection and a confirmation to the request. Attributes, skills and
 * rerolling open as layers of their own.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { NormalInfoType } from '#app/enum/help-text';
import type { CmdMonsterAwake, CmdMonsterVO } from '#app/generated/messages';
import { RequestMonsterAwake } from '#app/generated/requests';
import { askBeforeLoss } from '#app/widgets/choices/ask-before-loss';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { HeroPortrait } from '../detail/hero-portrait';
import { followHero } from '../gear/follow-hero';
import { attributeText } from '../gear/gear-gain';
import { TeamAvatars } from '../gear/team-avatars';
import { unlocks } from '../gear/unlocks';
import { heroMaterials } from '../materials/hero-materials';
import type { AwakeningStar } from './fate-stars';
import { type Extra, extraAt, showExtra } from './show-extra';

/** Slot for an additional attribute. */
interface ExtraSlot extends Extra {
  /**
   * Star level that unlocks the slot; shown while the slot is still empty.
   */
  opensAt: number;
}

/** Awakening: a hero raises the levels of his stars, which consumes other heroes. */
export class HeroAwake extends GameLayerProxy<Int64> {
  override getUIClass = () => LayerHeroAwake;
  override getUrl = () => 'ui://武将/组件_武将_觉醒';
}

class LayerHeroAwake extends GameLayer<HeroAwake> {
  override readonly closesForOthers = true;

  private hero!: CmdMonsterVO;
  /**
   * Set in enter. The avatars and onReload use it to switch heroes, so the layer keeps a single
   * subscription.
   */
  private followed!: ReturnType<typeof followHero>;
  private avatars!: TeamAvatars;
  private portrait!: HeroPortrait;
  /** Number of the selected star, from 1. */
  private type = 1;

  override init(): void {
    const { com } = this;
    const { CtrlHero, CtrlNormal } = DI.CtrlMgr;
    com.tm('btn_help').setClick(() => CtrlNormal.showInfoDialog(NormalInfoType.wujiangjuexing));
    com.tm('btn_attr').setClick(() => CtrlHero.openLayerHeroAwakeAttr(this.hero.monsterUniqueId));
    com.tm('btn_skill').setClick(() => CtrlHero.openLayerHeroAwakeSkill());
    com.tm('btn_refine').setClick(this.refine, this);
    com.tm('btn_awake').setClick(this.choose, this);
    com.tm('list_extra', List).init(this, this.showExtra);
    // Components count from 1 like star types, so index 0 becomes com_star1 and selects type 1.
    for (const at of this.stars.keys()) com.tm(`com_star${at + 1}`).setClick(() => this.openType(at + 1));
    this.portrait = new HeroPortrait(com);
    this.onClose(() => this.portrait.destroy());
    this.avatars = new TeamAvatars(com, {
      fromStar: unlocks.awakening().star,
      choose: ({ monsterUniqueId }) => this.followed.turnTo(monsterUniqueId),
    });
  }

  override enter(heroId: Int64): void {
    this.followed = followHero(this, heroId, hero => this.show(hero));
  }

  /**
   * Opening the layer again for another hero redirects the existing follow instead of starting a
   * second one.
   */
  override onReload(heroId: Int64): void {
    this.followed.turnTo(heroId);
  }

  private get stars(): readonly AwakeningStar[] {
    return DI.ModelMgr.ModelHeroAwake.stars;
  }

  private get star(): AwakeningStar {
    return this.stars[this.type - 1];
  }

  /** The hero's record of the selected star; `undefined` before it is awakened. */
  private get woken(): CmdMonsterAwake | undefined {
    return this.hero.monsterAwake.find(({ type }) => type === this.type);
  }

  private show(hero: CmdMonsterVO): void {
    // The portrait is loaded only when the kind of hero changes, not after each level gained. On
    // the first call there is no previous hero, so it is loaded then too.
    if (hero.monsterRefId !== this.hero?.monsterRefId) this.portrait.show(hero.monsterRefId);
    this.hero = hero;
    const total = DI.ModelMgr.ModelHeroAwake.totalOf(hero.monsterUniqueId);
    this.com.tm('lb_total').text = StringUtil.format(FW.G_W('星命 {0}级'), total);
    this.avatars.show(hero);
    this.showStars();
  }

  private openType(type: number): void {
    this.type = type;
    this.showStars();
  }

  private showStars(): void {
    for (const [at, { name }] of this.stars.entries()) {
      const star = this.com.tm(`com_star${at + 1}`);
      // A star without a record counts as level 0, which leaves its level text empty and its
      // awakened page off.
      const level = this.hero.monsterAwake.find(({ type }) => type === at + 1)?.level ?? 0;
      star.tm('lb_name').text = FW.G_W(name);
      star.tm('lb_lv').text = level ? String(level) : '';
      star.setSelectedPage('觉醒', !!level);
      star.setSelectedPage('选中', at + 1 === this.type);
    }
    this.showChosen();
  }

  private showChosen(): void {
    const { com, star, woken } = this;
    const { ModelHeroAwake } = DI.ModelMgr;
    const level = woken?.level ?? 0;
    // effect[0] belongs to level 1. At level 0, now is effect[-1], which is undefined, and next is
    // effect[0]. At the last level next is undefined, which selects the maximum page.
    const now = star.effect[level - 1];
    const next = star.effect[level];
    com.tm('lb_name').text = FW.G_W(star.name);
    com.tm('lb_lv').text = StringUtil.format(FW.G_W('{0}级'), level);
    com.tm('lb_now').text = now ? attributeText(now) : FW.G_W('尚未觉醒');
    com.tm('lb_next').text = next ? attributeText(next) : '';
    com.setSelectedPage('满级', !next);
    com.tm('btn_refine').grayed = !woken;
    // Indexed by the current level, so level 0 reads the cost of reaching level 1. Past the end
    // there is no cost, and the old text stays.
    const need = ModelHeroAwake.stuffAt(level);
    if (need) {
      com.tm('lb_need').text = StringUtil.format(FW.G_W('需{0}名{1}星同阵营武将'), need.number, need.star);
    }
    // Makes one slot for each unlock level, even before the star is awakened; spreading undefined
    // then adds nothing but leaves opensAt.
    const places = ModelHeroAwake.extraLevels.map((opensAt, place) => ({
      opensAt,
      ...(woken && extraAt(woken, place)),
    }));
    com.tm('list_extra', List).update(places);
  }

  private showExtra(_index: number, cell: Component, { opensAt, ...extra }: ExtraSlot): void {
    // Whether a slot is open depends on the attribute in the hero's record, not on comparing
    // levels.
    const isOpen = !!extra.attribute;
    cell.setSelectedPage('开启', isOpen);
    if (isOpen) showExtra(cell, this.star, extra);
    else cell.tm('lb_lock').text = StringUtil.format(FW.G_W('{0}级解锁'), opensAt);
  }

  private refine(): void {
    // The button is merely grayed for a star that isn't awakened, so the check is repeated here to
    // explain why with a tip.
    if (this.woken) DI.CtrlMgr.CtrlHero.openLayerHeroAwakeRefine(this.hero.monsterUniqueId, this.type);
    else DI.showTipFW('觉醒后方可洗炼');
  }

  private choose(): void {
    const need = DI.ModelMgr.ModelHeroAwake.stuffAt(this.woken?.level ?? 0);
    // At the maximum level there is nothing to consume, and the tap has no effect.
    if (!need) return;
    const { monsterUniqueId: mId, monsterRefId } = this.hero;
    // The star and the hero are read now, so the later callback still awakens these even if the
    // player selects others meanwhile.
    const { type } = this;
    const camp = DI.ModelMgr.ModelHero.getCampById(monsterRefId);
    // The setting has no camp of its own to rely on: the hero's camp is put into a copy, which
    // limits candidates to his camp and leaves the shared setting unchanged.
    DI.CtrlMgr.CtrlHero.openLayerHeroAwakeHeroSelect({
      mId,
      need: { ...need, camp },
      cb: used =>
        askBeforeLoss(heroMaterials, used, () => {
          // Runs after askBeforeLoss calls back; until then no hero is consumed. The request needs
          // ids, not records.
          const ids = used.map(({ monsterUniqueId }) => monsterUniqueId);
          void this.awake(mId, type, ids);
        }),
    });
  }

  private async awake(monsterUniqueId: Int64, type: number, ids: Int64[]): Promise<void> {
    const stuff = [{ index: 0, monsterUniqueId: ids }];
    const request = new RequestMonsterAwake({ monsterUniqueId, type, stuff });
    const answer = await this.askOnce(() => DI.Net.send(request));
    // Without an answer there is no tip, cheer or reward. The new level itself isn't drawn here
    // but comes with the followed hero's record.
    if (!answer) return;
    DI.showTipFW('觉醒成功');
    this.portrait.cheer();
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward?.tlCmdGoods);
  }
}
