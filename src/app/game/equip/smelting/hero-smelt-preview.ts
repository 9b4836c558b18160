/*
 * Lists what a hero's skill does at each smelting level of one slot and marks the level the slot
 * has now. On opening, the panel finds the skill, counts the smelting rows that exist for the
 * slot, and hands the resulting levels to a list whose renderer looks up the skill row for each.
 * Without a hero or skill it stops before the list is set up.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import { smeltRow } from '#app/game/hero/growth/smelt-rows';
import type { CmdEquipmentType } from '#app/generated/enums';
import { ViewSkilltem } from '#app/widgets/heroes/view-skilltem';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { rowAt, smeltedSkill } from './smelted-skill';

interface SmeltPreviewParams {
  monsterUId: Int64;
  equipIndex: CmdEquipmentType;
  skillIndex: number;
}

/** Panel with the skill's description at each smelting level. */
export class HeroSmeltPreview extends GamePanelProxy<SmeltPreviewParams> {
  override getUIClass = () => PanelHeroSmeltPreview;
  override getUrl = () => 'ui://武将/组件_武将熔炼_预览';
}

class PanelHeroSmeltPreview extends GamePanel<HeroSmeltPreview> {
  override init({ monsterUId, equipIndex, skillIndex }: SmeltPreviewParams): void {
    const hero = DI.CacheMgr.getCmdMonsterVO(monsterUId);
    const skill = hero && smeltedSkill(hero, skillIndex);
    if (!skill) return;
    const now = DI.ModelMgr.ModelHero.getEquipeCastingLv(hero, equipIndex);
    // Collects levels from 0 up to the first one without a row: rows 0 to 3 give [0, 1, 2, 3]. A
    // gap in the table would end the list early.
    const levels: number[] = [];
    while (smeltRow(hero, equipIndex, levels.length)) levels.push(levels.length);
    const list = this.com.tm('list', List);
    // Smelting adds to the level from stars, so with `fromStars` 3 the entry for smelting level 2
    // shows skill level 5.
    list.init(this, (_index, row: Component, smelted: number) => {
      const level = skill.fromStars + smelted;
      const skillAt = rowAt(skill, level);
      row.tm('com_skill_icon', ViewSkilltem).updateByRefId(skillAt?.id ?? 0);
      row.tm('lb_lv').text = StringUtil.format(FW.G_W('{0}级'), level);
      row.tm('lb_desc').text = FW.G_W(skillAt?.desc ?? '');
      row.setSelectedPage('当前', smelted === now);
    });
    list.update(levels);
  }
}
