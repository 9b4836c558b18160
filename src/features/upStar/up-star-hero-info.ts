/*
 * Previews a hero from a `MonsterVO` that the caller has built, so he needn't be among the
 * player's heroes. Power, attributes, rank marks and skills are derived from his type, star, level
 * and rank with the help of the tables. The buttons and the skill rows open further screens about
 * the same hero.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { SkillChange } from '#app/game/hero/growth/compare-heroes';
import { showHeroWindow } from '#app/game/hero/hero-window';
import type { MonsterVO } from '#app/game/hero/monster-vo';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { showHeroSkill } from '#app/widgets/heroes/hero-skill-info';
import { ViewSkilltem } from '#app/widgets/heroes/view-skilltem';
import { ResourceMgr } from '#engine/resource-mgr';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Preview of a hero with higher stars, level and rank. */
export class UpStarHeroInfo extends GameLayerProxy<MonsterVO> {
  override getUIClass = () => LayerUpStarHeroInfo;
  override getUrl = () => 'ui://升星大厅/组件_升星大厅_查看';
}

class LayerUpStarHeroInfo extends GameLayer<UpStarHeroInfo> {
  override readonly closesForOthers = true;
  override readonly tables = ['skillRef', 'campBgRef', 'skinRef'] as const;

  override init(hero: MonsterVO): void {
    const { com } = this;
    const { monsterRefId, star, level, caste } = hero;
    const { CtrlHero } = DI.CtrlMgr;
    com.tm('com_icon', ViewHeroItem).updateByRefId(monsterRefId, star, level);
    showHeroWindow(com, monsterRefId, DI.ModelMgr.ModelHero.getCurSkinRefId(monsterRefId));
    com.tm('lb_power').text = BigNum.shortNum(hero.getFightValue());
    // Both lists are drawn alike, with one lit mark for each rank; a rank of 4 gives four lit
    // marks in either list.
    for (const name of ['list_caste_total', 'list_caste_now']) {
      com.tm(name, List).init(this, (_index, mark: Component) => mark.setSelectedPage('选中', '是'));
      com.tm(name, List).update2(caste);
    }
    com.tm('list_add', List).init(this, showAttribute);
    com.tm('list_add', List).update(DI.ModelMgr.ModelHero.getMonsterPro4(monsterRefId, level, star, caste));
    // `openSkill` is passed unbound and needs the layer as `this`, which is the first argument.
    com.tm('list_skill', List).init(this, showSkill, this.openSkill);
    com.tm('list_skill', List).update(skillsOf(hero));
    com.tm('btn_commonet').setClick(() => CtrlHero.heroDiscuss.load({ refId: monsterRefId }));
    com
      .tm('btn_help')
      .setClick(() => CtrlHero.HeroDetailsAttribute.load({ monsterVo: hero, concrete: false }));
  }

  private openSkill(_index: number, _item: Component, skill: SkillChange): void {
    // The hero isn't kept in a field, so he is taken from the parameters with which the screen was
    // opened.
    void showHeroSkill(this.proxy, skill, this.proxy.initParams);
  }
}

function showAttribute(
  _index: number,
  line: Component,
  { value, icon }: { value: number; icon: string },
): void {
  line.tm('ld_icon').icon = ResourceMgr.handlePath(icon);
  // Fractions are rounded up, so 120.2 is shown as 121.
  line.tm('lb_value').text = `${Math.ceil(value)}`;
}

function showSkill(_index: number, item: Component, { skillRefId, level }: SkillChange): void {
  item.tm('com_skill_icon', ViewSkilltem).updateByRefId(skillRefId, level);
}

/** Returns all skills but the basic attack, at the levels for the hero's stars. */
function skillsOf({ monsterRefId, star }: MonsterVO): SkillChange[] {
  // One level for each position in the hero's list of skills, not for each skill id.
  const levels = DI.Ref.RefMgrmonsterStarRankLimitRef.getRef('monsterStarRefId', star)?.skillLevel ?? [];
  const skills = DI.Ref.RefMgrmonsterRef.getRef('refId', monsterRefId)?.skill ?? [];
  // The first skill is removed only after mapping, so that `index` and the levels still refer to
  // the full list. The first skill returned has index 1 and takes `levels[1]`.
  return skills
    .map((ids, index) => {
      // A position without an entry, or a star without a row, means level 1.
      const level = levels[index] ?? 1;
      // Levels count from 1 and the ids from 0, so level 3 takes `ids[2]`. If the skill has fewer
      // ids, the first one is used, but `level` stays as it is.
      return { skillRefId: ids[level - 1] ?? ids[0], level, index };
    })
    .slice(1);
}
