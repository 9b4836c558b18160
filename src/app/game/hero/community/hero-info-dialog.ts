/*
 * Presents a single hero from the data passed in, without any request of its own. `init` fills in
 * the portrait, job, power and main attributes, then hands the skills and the gear to one method
 * each. The tables only add what the data refers to by id, such as names and icons.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { AttributeType } from '#app/enum/fight';
import type { CmdEquipmentVO, CmdMonsterSkillVO, CmdMonsterVO, CmdRuneVO } from '#app/generated/messages';
import { skillRow } from '#app/utils/attributes/fight-power-property';
import { findRow } from '#app/utils/attributes/fight-power-utils';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { ViewSkilltem } from '#app/widgets/heroes/view-skilltem';
import { FW } from '#framework/fw';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { showJob } from '../detail/show-job';
import { powerOf } from '../hero-order';
import { showHeroWindow } from '../hero-window';
import { MonsterVO } from '../monster-vo';

/**
 * Maps the name of each label to the attribute it shows; `init` goes through the entries, so
 * another attribute needs just a label and a line here.
 */
const facts = {
  lb_attack: AttributeType.atk,
  lb_hp: AttributeType.maxHp,
  lb_def: AttributeType.def,
  lb_speed: AttributeType.speed,
};

/** Shows another player's hero, with the values from the server. */
export class HeroInfoDialog extends GameLayerProxy<CmdMonsterVO> {
  override getUIClass = () => LayerHeroInfoDialog;
  override getUrl = () => 'ui://武将/组件_武将_他人武将';
}

class LayerHeroInfoDialog extends GameLayer<HeroInfoDialog> {
  override readonly tables = [
    'monsterJobRef',
    'campBgRef',
    'skinRef',
    'skillRef',
    'equipmentRef',
    'runeRef',
  ] as const;

  override init(hero: CmdMonsterVO): void {
    const { com } = this;
    const row = DI.Ref.RefMgrmonsterRef.getRef('refId', hero.monsterRefId);
    const monsterVo = MonsterVO.of(hero);
    com.tm('com_hero', ViewHeroItem).updateByVo(hero);
    showHeroWindow(com, hero.monsterRefId, hero.skinRefId);
    showJob(com.tm('img_job'), com.tm('lb_job'), row?.type);
    com.tm('lb_power').text = BigNum.shortNum(powerOf(hero));
    for (const [label, type] of Object.entries(facts)) {
      // An attribute the hero lacks is shown as 0. Thousands are separated by commas whatever the
      // player's locale, as in 12,345.
      com.tm(label).text = (monsterVo.getProOfType(type)?.value ?? 0).toLocaleString('en');
    }
    // Passes on the same `monsterVo`, so the detailed attributes come from the same hero as the
    // four shown here.
    com
      .tm('btn_nature')
      .setClick(() => DI.CtrlMgr.CtrlHero.HeroDetailsAttribute.load({ monsterVo, concrete: true }));
    this.showSkills(hero.skill);
    this.showGear(hero);
  }

  /** Shows the skills except the first one, which is the basic attack. */
  private showSkills(skills: readonly CmdMonsterSkillVO[]): void {
    const list = this.com.tm('list_skill', List);
    list.init(this, (_index, card: Component, { skillRefId, level }: CmdMonsterSkillVO) => {
      // The row depends on the level as well as on the skill, so the name can differ between
      // levels.
      const row = skillRow(findRow, skillRefId, level);
      card.tm('lb_name').text = FW.G_W(row?.name ?? '');
      card.tm('com_skill_icon', ViewSkilltem).updateByRefId2({ skillRefId, level }, this.proxy);
    });
    // Three skills give two cards, and a hero with one skill or none gives an empty list.
    list.update(skills.slice(1));
  }

  private showGear({ equipments, rune }: CmdMonsterVO): void {
    const list = this.com.tm('list_gear', List);
    list.of(ViewGoods).init(this, (_index, cell, refId: number) => {
      cell.updateByRefId(refId);
      cell.showTips = true;
    });
    // Equipment comes first, then runes. Both are reduced to their ids so that one list can hold
    // them: two pieces and one rune make three cells.
    const worn = [...equipments.map(equipmentKind), ...rune.map(runeKind)];
    list.update(worn);
    // Decided from the joined list, so a hero with runes but no equipment still counts as having
    // gear.
    this.com.setSelectedPage('有无', worn.length > 0);
  }
}

const equipmentKind = ({ equipmentRefId }: CmdEquipmentVO): number => equipmentRefId;
const runeKind = ({ runeRefId }: CmdRuneVO): number => runeRefId;
