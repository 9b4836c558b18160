/*
 * Refines the equipment slots of one hero at a time and shows the chosen slot's level, price, odds
 * and the hero's refining skills. State consists of the hero, the slot and the charm, which is
 * static so that code outside the tab can set it. Changes of records, slot, hero or charm lead to
 * `show`, which stores the hero, drops a charm that can't be used and then hands the slot to
 * `RefineStep`. An attempt relies on that order, since it takes its price and charm from the last
 * drawing.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { NormalInfoType } from '#app/enum/help-text';
import { followHero } from '#app/game/hero/gear/follow-hero';
import { TeamAvatars } from '#app/game/hero/gear/team-avatars';
import { unlocks } from '#app/game/hero/gear/unlocks';
import { equipmentTypes } from '#app/game/hero/growth/gear-readiness';
import type { CmdEquipmentType } from '#app/generated/enums';
import type { CmdMonsterVO } from '#app/generated/messages';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { HeroSkillInfo } from '#app/widgets/heroes/hero-skill-info';
import { ResourceMgr } from '#engine/resource-mgr';
import type { Int64 } from '#framework/proto/int64';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { onLongPress } from '#platform/ui/press-hold';
import type { Equip } from '../equip';
import { equipment } from '../equipment-kind';
import { openSlot } from '../open-slot';
import { LuckyOption } from './lucky-option';
import { isRefinable, refineSkillAt, skillSlots } from './refinable';
import { canHelp, RefineStep } from './refine-step';

declare module '#app/controller/di-event-center' {
  // The payload is empty because the charm travels in `EquipRefine.opt`. It must be set before the
  // event is dispatched, as the listener redraws from it.
  interface DIEventPayloads {
    /** The player has chosen a charm for the next refining. */
    [DIEventType.SELECT_REFINE_LUCK_ITEM]: [];
  }
}

/** Tab of the smithy that refines a hero's equipment slots. */
export class EquipRefine extends GameTabProxy<Int64> {
  /** Charm for the next refining. */
  static opt = LuckyOption.none;

  override getUIClass = () => TabEquipRefine;
  override getUrl = () => 'ui://装备精炼/组件_装备精炼';
}

class TabEquipRefine extends GameTab<EquipRefine> {
  /**
   * Unset until the first `show`, which is why `enter` reads it with `?.`.
   */
  private hero!: CmdMonsterVO;
  private type: CmdEquipmentType = equipmentTypes[0];
  private followed!: ReturnType<typeof followHero>;
  private heads!: TeamAvatars;
  private step!: RefineStep;

  override init(): void {
    const { com } = this;
    // The charm is static and outlives the tab, so a choice left from an earlier opening is
    // cleared here.
    EquipRefine.opt = LuckyOption.none;
    this.step = new RefineStep(com);
    for (const type of equipmentTypes) {
      com.tm(`equip${type}`).setClick(() => this.choose(type));
      onLongPress(com.tm(`equip${type}`), () => openSlot(this.hero, type));
    }
    this.heads = new TeamAvatars(com, {
      fromStar: unlocks.smelting().star,
      // The charm is cleared before turning to the new hero, so that a redraw for that hero
      // already finds none. The event then passes the new id on to its listeners.
      choose: ({ monsterUniqueId }) => {
        EquipRefine.opt = LuckyOption.none;
        this.followed.turnTo(monsterUniqueId);
        DI.DIEvent.dispatchEvent(DIEventType.SMELT_CHANGE_HERO, monsterUniqueId);
      },
    });
    com.tm('list_skill', List).init(this, this.showSkill, this.openSkill);
    this.bindButtons();
  }

  /**
   * The handlers read the hero, slot and level when tapped, not when bound, because these change
   * while the tab is open.
   */
  private bindButtons(): void {
    const { CtrlHero, CtrlNormal } = DI.CtrlMgr;
    this.com.tm('按钮_精炼').setClick(() => this.refine());
    this.com
      .tm('按钮_转换')
      .setClick(() => CtrlHero.openLayerEquipRefineTurn(this.hero.monsterUniqueId, this.type));
    this.com.tm('按钮_幸运精炼').setClick(() => CtrlHero.openLayerEquipRefineLuck(this.level));
    this.com.tm('按钮_重置').setClick(() => this.openReset());
    // An empty slot is passed on as piece 0.
    this.com
      .tm('按钮_满级预览')
      .setClick(() =>
        CtrlHero.openLayerEquipRefineMaxPreview(
          this.type,
          this.piece?.itemRefId ?? 0,
          this.hero.monsterUniqueId,
        ),
      );
    this.com.tm('按钮_精炼技能').setClick(() => this.openSkills());
    this.com.tm('btn_help').setClick(() => CtrlNormal.showInfoDialog(NormalInfoType.zhuangbeijinglian));
    this.com.tm('btn_close').setClick(() => CtrlHero.closeEquipRefineMain());
  }

  override enter(heroId: Int64): void {
    // When the tab is entered again, the hero picked last with the avatars takes precedence over
    // the id passed in.
    this.followed = followHero(this, this.hero?.monsterUniqueId ?? heroId, hero => this.show(hero));
    // Pieces, goods and the player's record can change without a new hero record, so these changes
    // redraw with the stored one.
    const refresh = () => this.show(this.hero);
    for (const record of ['CmdEquipmentVO', 'CmdItemVO', 'CmdPlayerVO'] as const) {
      this.listen(DI.CacheMgr.changed, record, refresh);
    }
    // A chosen charm also goes through `show`, so one without effect is dropped as soon as it is
    // selected.
    this.listen(DI.DIEvent, DIEventType.SELECT_REFINE_LUCK_ITEM, refresh);
  }

  // ---- Hero and slots

  private get piece(): Equip | undefined {
    return equipment.wornAt({ hero: this.hero, slot: this.type });
  }

  private get level(): number {
    // The level is looked up by hero and slot, not by piece. It has to be combined with
    // `canRefine` wherever a slot without a suitable piece should count as not refined.
    return DI.ModelMgr.ModelHero.getEquipeRefineLv(this.hero, this.type);
  }

  private get canRefine(): boolean {
    const { piece } = this;
    return !!piece && isRefinable(piece);
  }

  private show(hero: CmdMonsterVO): void {
    // Must come before the next line, whose `level` and `canRefine` are getters that read
    // `this.hero`.
    this.hero = hero;
    const { com, type, level, canRefine } = this;
    const { bustUrl = '' } = DI.Ref.RefMgrmonsterRef.getRef('refId', hero.monsterRefId) ?? {};
    com.tm('icon').icon = ResourceMgr.handlePath(bustUrl);
    for (const each of equipmentTypes) this.showSlot(each);
    this.heads.show(hero);
    const { ModelBag, ModelHero } = DI.ModelMgr;
    const hasCharm = ModelBag.checkGoodsEnough(ModelHero.getRefineItemByType(EquipRefine.opt));
    // Drops a charm that has run out or can't change the next attempt, before the step is drawn
    // and before `refine` can send it. For example, if the step to level 1 has a rate of 10,000, a
    // chosen `certain` falls back to `none` and isn't spent.
    if (!hasCharm || !canHelp(EquipRefine.opt, type, level)) EquipRefine.opt = LuckyOption.none;
    // `undefined` tells the step that the slot can't be refined, which differs from level 0, a
    // slot ready for its first attempt.
    this.step.show(hero, type, canRefine ? level : undefined, EquipRefine.opt);
    com.tm('list_skill', List).update(skillSlots);
  }

  private showSlot(type: CmdEquipmentType): void {
    const place = this.com.tm(`equip${type}`);
    const worn = equipment.wornAt({ hero: this.hero, slot: type });
    // Counts as 0 without a suitable piece, which hides the badge below even if the slot has a
    // level.
    const level = worn && isRefinable(worn) ? DI.ModelMgr.ModelHero.getEquipeRefineLv(this.hero, type) : 0;
    place.setSelectedPage('装备', !!worn);
    place.setSelectedPage('选中', type === this.type);
    if (worn) place.tm('com_icon', ViewGoods).updateByRefId(worn.itemRefId);
    const badge = this.com.tm(`组件_等级${type}`);
    badge.visible = level > 0;
    badge.tm('文本_等级').text = `${level}`;
  }

  private choose(type: CmdEquipmentType): void {
    // Tapping the selected slot again keeps the chosen charm; changing the slot clears it.
    if (type === this.type) return;
    this.type = type;
    EquipRefine.opt = LuckyOption.none;
    this.show(this.hero);
  }

  // ---- Actions

  private async refine(): Promise<void> {
    // Taken before the request, so that the animation plays on the slot that was refined even if
    // the player selects another one meanwhile.
    const { com, type, hero, step } = this;
    const { ModelHero, ModelBag } = DI.ModelMgr;
    // `costs` was filled by the last `show`, so it belongs to the slot and level on display.
    if (!ModelBag.checkGoodsEnough(step.costs)) {
      DI.showTipFW('道具不足');
      return;
    }
    const isDone = await this.askOnce(() =>
      ModelHero.requestEquipRefineLvUp(hero.monsterUniqueId, type, EquipRefine.opt),
    );
    // The tab may have been closed while the answer was on its way, and its components must not be
    // touched then.
    if (!this.isValid) return;
    // Redrawn whatever the answer, since a failed attempt can cost levels and goods too. It uses
    // the current hero, who may differ from the one captured above.
    this.show(this.hero);
    if (!isDone) return;
    com.tmt('t0').play();
    com.tm(`equip${type}`).tmt('t0').play();
  }

  private openReset(): void {
    const { hero, type, level } = this;
    if (level) DI.CtrlMgr.CtrlHero.openLayerEquipRefineReset(hero.monsterUniqueId, type, level);
    else DI.showTipFW('未精炼装备无法重置');
  }

  // ---- Skills

  private openSkills(): void {
    if (this.canRefine) DI.CtrlMgr.CtrlHero.openLayerEquipRefineSkill(this.hero.monsterUniqueId);
  }

  private skillAt(place: number) {
    // `canRefine` looks at the selected slot, so the skill cells are filled only while that slot
    // holds a refinable piece.
    return this.canRefine ? refineSkillAt(this.hero, place) : undefined;
  }

  private showSkill(_index: number, cell: Component, place: number): void {
    const skill = this.skillAt(place);
    cell.setSelectedPage('解锁', !!skill);
    if (skill) cell.tm('icon').icon = ResourceMgr.handlePath(skill.icon);
  }

  private openSkill(index: number, _cell: Component, place: number): void {
    const skill = this.skillAt(place);
    // A filled cell opens the skill's details. An empty or locked one leads to the popup for
    // learning, which opens only if the selected slot can be refined.
    if (skill) this.proxy.addPanel(HeroSkillInfo, { index, skillId: skill.effectSkill[0], isOk: true });
    else this.openSkills();
  }
}
