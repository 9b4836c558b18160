/*
 * Runs the smithy tab where a player unlocks, smelts and resets the equipment slots of a hero. The
 * current hero and slot are the tab's state, and a change to either redraws the slot through
 * `SmeltFire`, whose `state` and `tip` then decide what the buttons may do. Heroes picked as
 * material are kept in `ModelHero`, not here, so the popup that picks them and this tab share
 * them. Picks are dropped when the tab is entered or when the player chooses another slot or hero.
 * The buttons send requests and leave the shown data alone; redrawing follows from the updates the
 * tab listens to.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { NormalInfoType } from '#app/enum/help-text';
import { followHero } from '#app/game/hero/gear/follow-hero';
import { TeamAvatars } from '#app/game/hero/gear/team-avatars';
import { equipmentTypes } from '#app/game/hero/growth/gear-readiness';
import { smeltRow, smeltSetting } from '#app/game/hero/growth/smelt-rows';
import { needFilter } from '#app/game/hero/growth/star-up-material';
import { kindOf, type Need } from '#app/game/hero/growth/star-up-slots';
import { heroMaterials } from '#app/game/hero/materials/hero-materials';
import { showNeededHero } from '#app/game/hero/materials/show-needed-hero';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import type { CmdEquipmentType } from '#app/generated/enums';
import type { CmdMonsterStarMaterial, CmdMonsterVO } from '#app/generated/messages';
import { askBeforeLoss } from '#app/widgets/choices/ask-before-loss';
import { showOrHide } from '#app/widgets/goods/show-goods';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { StringUtil } from '#framework/string-util';
import { onLongPress } from '#platform/ui/press-hold';
import { equipment } from '../equipment-kind';
import { openSlot } from '../open-slot';
import { HeroSmeltPreview } from './hero-smelt-preview';
import { SmeltFire, SmeltState } from './smelt-fire';

/** Values for the reset request: one slot or all slots. */
const [resetOne, resetAll] = [1, 2];
const holdTime = 600;

/**
 * `{0}` takes the price in `askToReset`. The `[img]` tag is why that dialog is opened with
 * `isRich`.
 */
const questions = {
  [resetOne]:
    '是否花费[img]ui://公用0/公用_图标_元宝_小[/img]{0}重铸，重铸后技能等级回到初始等级，并返还全部铸魂材料',
  [resetAll]:
    '是否花费[img]ui://公用0/公用_图标_元宝_小[/img]{0}重铸所有部位的铸魂等级，重铸后所有部位铸魂等级回到初始铸魂等级，并返还全部铸魂材料',
};

/** Tab of the smithy that smelts a hero's equipment slots, which raises skills. */
export class HeroSmelt extends GameTabProxy<Int64> {
  override getUIClass = () => TabHeroSmelt;
  override getUrl = () => 'ui://武将/组件_武将熔炼';
}

class TabHeroSmelt extends GameTab<HeroSmelt> {
  override readonly tables = ['equipmentCastingConfigRef', 'equipmentCastingRef', 'equipmentRef'] as const;

  /**
   * Unset until the first `show`, which is why `enter` reads it with `?.`.
   */
  private hero!: CmdMonsterVO;
  private type: CmdEquipmentType = equipmentTypes[0];
  private followed!: ReturnType<typeof followHero>;
  private heads!: TeamAvatars;
  private fire!: SmeltFire;

  override init(): void {
    const { com } = this;
    const { CtrlHero, CtrlNormal } = DI.CtrlMgr;
    const { ModelHero } = DI.ModelMgr;
    this.fire = new SmeltFire(com, this.proxy);
    for (const type of equipmentTypes) {
      const key = com.tm(`btn_equip_${type}`);
      key.setClick(() => this.choose(type));
      // Reads `this.hero` when the press happens, so the handler set up once in `init` follows
      // later changes of hero.
      onLongPress(key, () => openSlot(this.hero, type), { delay: holdTime });
    }
    this.heads = new TeamAvatars(com, {
      fromStar: smeltSetting('unlockMonsterStar'),
      hasBadge: hero => ModelHero.getHeroCanSmelt(hero).num > 0,
      choose: ({ monsterUniqueId }) => {
        // The picks were made for the previous hero's slot, so they must go before the tab turns
        // to another one.
        ModelHero.clearSmeltTempMaterial();
        this.followed.turnTo(monsterUniqueId);
        DI.DIEvent.dispatchEvent(DIEventType.SMELT_CHANGE_HERO, monsterUniqueId);
      },
    });
    com.tm('btn_comAdd').setClick(() => this.pick());
    com.tm('btn_unlock').setClick(() => this.unlock());
    com.tm('btn_smelt').setClick(() => this.smelt());
    com.tm('btn_smelt_reset').setClick(() => this.askToReset(resetOne));
    com.tm('btn_one_reset').setClick(() => this.askToReset(resetAll));
    com.tm('btn_preview').setClick(() => this.preview());
    com.tm('btn_help').setClick(() => CtrlNormal.showInfoDialog(NormalInfoType.zhuangbeironglian));
    com.tm('btn_close').setClick(() => CtrlHero.closeEquipRefineMain());
  }

  override enter(heroId: Int64): void {
    DI.ModelMgr.ModelHero.clearSmeltTempMaterial();
    // A tab entered again keeps the hero it showed last. The `heroId` passed in counts only the
    // first time.
    this.followed = followHero(this, this.hero?.monsterUniqueId ?? heroId, hero => this.show(hero));
    // Takes the hero at the time of the update. The full redraw matters because `SmeltFire` works
    // out its tip from the bag, and that tip would otherwise stay at "not enough" after new items
    // arrive.
    const refresh = () => this.show(this.hero);
    for (const record of ['CmdPlayerVO', 'CmdItemVO'] as const) {
      this.listen(DI.CacheMgr.updated, record, refresh);
    }
    this.listen(DI.DIEvent, DIEventType.SELECT_SMELT_ITEMS, ({ material }) => this.take(material));
    this.listen(DI.CtrlMgr.CtrlRedDot, RedDotType.RDHeroTabHeroIcon, this.showBadges);
  }

  private show(hero: CmdMonsterVO): void {
    this.hero = hero;
    const { com } = this;
    const { icon = '' } = DI.Ref.RefMgrmonsterRef.getRef('refId', hero.monsterRefId) ?? {};
    com.tm('img_hero').icon = ResourceMgr.handlePath(icon);
    for (const type of equipmentTypes) {
      const worn = equipment.wornAt({ hero, slot: type });
      showOrHide(com.tm(`com_equip_${type}`, ViewGoods), worn?.itemRefId);
    }
    this.showSlot();
    this.heads.show(hero);
    this.showBadges();
  }

  private choose(type: CmdEquipmentType): void {
    this.type = type;
    DI.ModelMgr.ModelHero.clearSmeltTempMaterial();
    this.showSlot();
  }

  /**
   * The order matters: `fire.show` sets the state that `showMaterial` checks, so swapping them
   * would judge the new slot by the state of the old one.
   */
  private showSlot(): void {
    this.fire.show(this.hero, this.type);
    for (const each of equipmentTypes) {
      this.com.tm(`btn_equip_${each}`).setSelectedPage('选中', each === this.type);
    }
    this.showMaterial();
  }

  private showBadges(): void {
    const { hero } = this;
    const { ModelHero } = DI.ModelMgr;
    for (const type of equipmentTypes) {
      // One badge stands for two things: something can be done with the slot's equipment, or the
      // slot can be smelted.
      const hasMore =
        ModelHero.getHeroCanEquipByType(hero, type).num > 0 ||
        ModelHero.getHeroCanSmeltByType(hero, type).num > 0;
      this.com.tm(`btn_equip_${type}`).setSelectedPage('红点', hasMore);
    }
  }

  // ---- Unlocking a slot

  /** Heroes that unlocking the slot costs. */
  private get need(): Need | undefined {
    const { hero, type } = this;
    // Row 0 of a slot holds the price of unlocking it, and only the first entry of its `stuff` is
    // used. Without one the result is `undefined`, and the material display and the popup are
    // skipped.
    const [stuff] = smeltRow(hero, type, 0)?.stuff ?? [];
    return stuff && { ...stuff, kind: kindOf(stuff, hero.monsterRefId) };
  }

  private get picked(): readonly Int64[] {
    return DI.ModelMgr.ModelHero.getTempSmeltMaterial(0)?.monsterUniqueId ?? [];
  }

  private get candidates(): readonly CmdMonsterVO[] {
    const { need, hero } = this;
    if (!need) return [];
    // The hero being smelted is left out, so it can't be used up for its own slot.
    return DI.CacheMgr.getTlCmdHero()
      .filter(needFilter(need))
      .filter(({ monsterUniqueId }) => monsterUniqueId !== hero.monsterUniqueId);
  }

  private showMaterial(): void {
    const { com, need, picked, candidates, hero, type } = this;
    if (!need || this.fire.state !== SmeltState.closed) return;
    showNeededHero(com.tm('com_item', ViewHeroItem), need, picked.length);
    com.tm('com_item').grayed = !candidates.length;
    // Opening takes a red piece in the slot and enough candidates, whether or not they are picked
    // yet. With 2 needed, 3 candidates and 1 picked, the button is active and the badge asks for
    // more; with 2 picked the badge goes.
    const canOpen = this.fire.starsAt(hero, type) !== undefined && candidates.length >= need.number;
    com.tm('btn_comAdd').setSelectedPage('红点', canOpen && picked.length < need.number);
    com.tm('btn_unlock').grayed = !canOpen;
  }

  private pick(): void {
    const { need, hero } = this;
    // The popup answers through `SELECT_SMELT_ITEMS`, which ends in `take`.
    if (need) DI.CtrlMgr.CtrlHero.HeroSmeltRes.load({ need, uid: hero.monsterUniqueId });
  }

  private take(material: CmdMonsterStarMaterial): void {
    // Saved before the redraw, since `showMaterial` reads the picks back from the model. The popup
    // also starts from them when it is opened again.
    DI.ModelMgr.ModelHero.saveTempSmeltMaterial(material, 0);
    this.showMaterial();
  }

  private unlock(): void {
    const { com, hero, type, picked, candidates } = this;
    // The grayed state set by `showMaterial` doubles as the condition here, so the two can't
    // disagree.
    if (com.tm('btn_unlock').grayed) return;
    // Needed because the button is active as soon as enough candidates exist, even with none
    // picked.
    if (!picked.length) {
      DI.showTipFW('请选择材料!');
      return;
    }
    // Turns the picked ids back into heroes, which `askBeforeLoss` needs to judge the loss. The
    // request itself takes the ids.
    const used = candidates.filter(({ monsterUniqueId }) => picked.includes(monsterUniqueId));
    const stuff = [{ index: 0, monsterUniqueId: [...picked] }];
    askBeforeLoss(heroMaterials, used, () => {
      void DI.ModelMgr.ModelHero.CmdMonsterEquipmentCastingUnlockReqMsg(hero.monsterUniqueId, type, stuff);
    });
  }

  // ---- Smelting and resetting

  private smelt(): void {
    const { fire, hero, type } = this;
    // A tip from the last `fire.show` means the slot can't be smelted now, so the reason is shown
    // and no request is sent.
    if (fire.tip) {
      DI.showTip(fire.tip);
    } else {
      void this.askOnce(() =>
        DI.ModelMgr.ModelHero.CmdMonsterEquipmentCastingLevelUpReqMsg(hero.monsterUniqueId, type),
      );
    }
  }

  private askToReset(kind: typeof resetOne | typeof resetAll): void {
    // Hero and slot are fixed when the question is asked, so the confirmed request concerns the
    // slot the player was asked about.
    const { hero, type } = this;
    const [price] = smeltSetting(kind === resetOne ? 'oneResetting' : 'allResetting');
    DI.CtrlMgr.CtrlTip.showPanelTip({
      tip: StringUtil.format(FW.G_W(questions[kind]), price.number),
      isRich: true,
      isDouble: true,
      // The slot is sent only for a single reset; for all slots it stays `undefined`.
      rightCallback: () =>
        void DI.ModelMgr.ModelHero.CmdMonsterEquipmentCastingResetReqMsg(
          hero.monsterUniqueId,
          kind,
          kind === resetOne ? type : undefined,
        ),
    });
  }

  /**
   * Slot and skill share an index, so `type` serves as both.
   */
  private preview(): void {
    const { hero, type } = this;
    this.proxy.addPanel(HeroSmeltPreview, {
      monsterUId: hero.monsterUniqueId,
      equipIndex: type,
      skillIndex: type,
    });
  }
}
