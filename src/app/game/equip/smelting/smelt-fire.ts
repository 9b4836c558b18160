/*
 * Draws the smelting area of one slot in one of three states: locked, growing or at its top level.
 * `show` derives the state from the hero's casting entry and the next smelting row, resets what
 * the last slot left behind, and passes on to the method for that state. The results that the
 * owning tab needs afterwards stay in `state` and `tip`, so both are valid only for the slot shown
 * last.
 */
import { DI } from '#app/controller/di';
import { showNeed } from '#app/game/hero/gear/gear-cost';
import { smeltRow, smeltSetting } from '#app/game/hero/growth/smelt-rows';
import type { CmdEquipmentType } from '#app/generated/enums';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { AttributeEffect, Goods } from '#app/ref/row-shapes';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { HeroSkillInfo } from '#app/widgets/heroes/hero-skill-info';
import { ViewSkilltem } from '#app/widgets/heroes/view-skilltem';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import type { Component } from '#platform/ui/component';
import { equipment } from '../equipment-kind';
import { rowAt, type SmeltedSkill, smeltedSkill } from './smelted-skill';

/** Pages of the controller 状态. */
export enum SmeltState {
  /**
   * The values go straight to `setSelectedPage`, so they must equal the page names in the UI.
   */
  closed = '未解锁',
  growing = '已解锁未满级',
  full = '已满级',
}

const needsRed = '穿戴红色装备，可激活熔炼专属属性';
const needsStars = '穿戴红色1星以上装备，可提升熔炼技能等级';

/** Shows the skill of a slot, and the price of its next smelting level. */
export class SmeltFire {
  state = SmeltState.closed;
  /** Reason why the slot can't be smelted now. Empty if it can. */
  tip = '';

  constructor(
    private readonly com: Component,
    private readonly owner: AnyProxy,
  ) {}

  show(hero: CmdMonsterVO, type: CmdEquipmentType): void {
    const { com } = this;
    const place = hero.equipmentCasting.find(each => each.type === type);
    // Level 0 covers both a locked slot and one that is unlocked but not yet smelted. Only `place`
    // tells them apart.
    const level = place?.level ?? 0;
    const next = smeltRow(hero, type, level + 1);
    // A slot is full when no row follows its level: at level 3 with rows up to 3, row 4 is
    // missing.
    this.state = !place ? SmeltState.closed : next ? SmeltState.growing : SmeltState.full;
    // Cleared first, or a shortage found for the previous slot would still block this one.
    this.tip = '';
    com.setSelectedPage('状态', this.state);
    com.tm('lb_smelt_tip').text = '';
    const canReset = !!place && level > 0;
    for (const name of ['btn_one_reset', 'btn_smelt_reset']) com.tm(name).visible = canReset;
    const skill = smeltedSkill(hero, type);
    if (!skill) {
      console.error('no skill for a place', hero.monsterRefId, type);
      return;
    }
    if (this.state === SmeltState.closed) this.showClosed(hero, type, skill);
    else if (next) this.showGrowing(hero, type, skill, level, next.cost);
    else this.showFull(skill, level);
  }

  /** Stars of the equipped red piece. `undefined` without one. */
  starsAt(hero: CmdMonsterVO, type: CmdEquipmentType): number | undefined {
    // An empty slot counts as `precious` 0 and is measured against the threshold like a worn
    // piece.
    const { precious = 0, star } = equipment.wornAt({ hero, slot: type })?.ref ?? {};
    return precious >= smeltSetting('unlockEquipmentPrecious') ? star : undefined;
  }

  private showClosed(hero: CmdMonsterVO, type: CmdEquipmentType, skill: SmeltedSkill): void {
    const { com } = this;
    this.showSkill('com_skill_state1', skill, skill.fromStars, type).grayed = true;
    com.tm('lb_skill_name').text = FW.G_W(rowAt(skill, skill.fromStars)?.name ?? '');
    com.tm('lb_add_prop.lb_add_prop').text = (smeltRow(hero, type, 0)?.extraEffect ?? [])
      .map(gainText)
      .join('  ');
    if (this.starsAt(hero, type) === undefined) com.tm('lb_smelt_tip').text = FW.G_W(needsRed);
  }

  /**
   * Shows the current skill level beside the next one, then the price. `smelted` counts only the
   * levels gained by smelting, while the skill cells need the total: 3 from stars and 2 smelted
   * show levels 5 and 6.
   */
  private showGrowing(
    hero: CmdMonsterVO,
    type: CmdEquipmentType,
    skill: SmeltedSkill,
    smelted: number,
    costs: readonly Goods[],
  ): void {
    const { com } = this;
    const level = skill.fromStars + smelted;
    this.showSkill('com_skill_state2_1', skill, level, type);
    this.showSkill('com_skill_state2_2', skill, level + 1, type).grayed = true;
    com.tm('lb_lv_up').text = StringUtil.format(
      FW.G_W('当前熔炼效果:[color=#00ff00]{0}[/color]提升[color=#fe823f]{1}[/color]级'),
      FW.G_W(rowAt(skill, level)?.name ?? ''),
      smelted,
    );
    for (const [at, cost] of costs.entries()) {
      // Entries count from 0 but the widgets from 1, so the first cost goes to `ld_res_1` and
      // `lb_res_1`.
      showNeed(com.tm(`ld_res_${at + 1}`), com.tm(`lb_res_${at + 1}`), cost);
      const name = DI.Ref.getItemNameById(cost.refId);
      // Each shortage overwrites the one before, so the last missing item is named. The button
      // stays active, and the tip appears on a click.
      if (!DI.ModelMgr.ModelBag.checkGoodsEnough([cost])) this.tip = FW.G_W(name) + FW.G_W('不足');
    }
    // The piece's stars cap the smelting level. With 2 stars, levels 0 and 1 can rise and level 2
    // is blocked; without a red piece the cap is 0.
    const isBlocked = smelted >= (this.starsAt(hero, type) ?? 0);
    com.tm('btn_smelt').grayed = isBlocked;
    if (!isBlocked) return;
    // Set after the cost loop so that missing stars take precedence over missing items.
    this.tip = FW.G_W(needsStars);
    com.tm('lb_smelt_tip').text = this.tip;
  }

  private showFull(skill: SmeltedSkill, smelted: number): void {
    const level = skill.fromStars + smelted;
    this.showSkill('com_skill_state3', skill, level);
    this.com.tm('lb_skill_name_state3').text = FW.G_W(rowAt(skill, level)?.name ?? '');
  }

  /**
   * Returns the cell so that callers can gray it. If the level has no row, the cell gets id 0 and
   * a click only plays the sound.
   */
  private showSkill(name: string, skill: SmeltedSkill, level: number, index = 0): ViewSkilltem {
    const cell = this.com.tm(name, ViewSkilltem);
    const row = rowAt(skill, level);
    cell.updateByRefId(row?.id ?? 0, level);
    cell.setClick(async () => {
      DI.CtrlMgr.CtrlAudio.playSound('sound_ui_click');
      if (row) this.owner.addPanel(HeroSkillInfo, { index, skillId: row.id, lv: level, isOk: true });
    });
    return cell;
  }
}

/** Returns a text such as "攻击+3%", with the value in green. */
function gainText({ type, addValue = 0, incValue = 0 }: AttributeEffect): string {
  // `addValue` is in hundredths of a percent and wins over `incValue` unless it is 0. Fractions
  // are cut off: 350 gives 3%.
  const value = addValue ? `${Math.floor(addValue / 100)}%` : Math.floor(incValue);
  return `${FW.G_W(GameConsts.getAttrName(type))}[color=#18bc1c]+${value}[/color]`;
}
