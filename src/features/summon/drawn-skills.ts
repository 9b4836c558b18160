/*
 * Fills a list with the skills of a hero row, each with its icon and level, and opens the detail
 * panel on the owner when one is tapped. Both come from reference tables, not from a hero the
 * player owns.
 */
import { DI } from '#app/controller/di';
import type { RefRow } from '#app/ref/ref-rows';
import { HeroSkillInfo } from '#app/widgets/heroes/hero-skill-info';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import type { Component } from '#platform/ui/component';
import type { List } from '#platform/ui/list';

interface DrawnSkill {
  row: RefRow<'skillRef'>;
  /** Index in the hero's skills. 0 is the basic attack, which isn't shown. */
  index: number;
  level: number;
}

/** Shows the skills of a new hero. A tap opens the skill's details. */
export function showDrawnSkills(list: List, hero: RefRow<'monsterRef'>, owner: AnyProxy): void {
  list.init(
    undefined,
    (_index, item: Component, { row, level }: DrawnSkill) => {
      item.tm('img_icon').icon = ResourceMgr.handlePath(row.icon);
      item.tm('lb_lv').text = `${level}`;
      item.setSelectedPage('解锁', true);
    },
    (_index: number, _item: Component, { row, index, level }: DrawnSkill) =>
      owner.addPanel(HeroSkillInfo, { index, skillId: row.id, lv: level, isOk: true }),
  );
  list.update(skillsOf(hero));
}

function skillsOf({ initialStar, skill }: RefRow<'monsterRef'>): DrawnSkill[] {
  const levels = DI.Ref.RefMgrmonsterStarRankLimitRef.getRef('monsterStarRefId', initialStar)?.skillLevel;
  // The first skill is cut off, so at + 1 restores the index that the detail panel and skillLevel
  // count by: the second skill has at 0 and index 1. A skill that drops out doesn't shift the
  // indexes after it.
  return skill.slice(1).flatMap(([id], at) => {
    const row = DI.Ref.RefMgrskillRef.getRef('id', id);
    if (!row) FW.Log.error('找不到对应技能', id);
    // Skills without a row or a first skillType are left out, and a missing level counts as 1.
    return row?.skillType[0] ? [{ row, index: at + 1, level: levels?.[at + 1] ?? 1 }] : [];
  });
}
