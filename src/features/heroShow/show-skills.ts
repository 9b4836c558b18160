import { DI } from '#app/controller/di';
import type { RefRow } from '#app/ref/ref-rows';
import { HeroSkillInfo } from '#app/widgets/heroes/hero-skill-info';
import { ViewSkilltem } from '#app/widgets/heroes/view-skilltem';
import { FW } from '#framework/fw';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import type { Component } from '#platform/ui/component';
import type { List } from '#platform/ui/list';

/**
 * Lists the skills of a hero without the basic attack. A tap on a skill shows its details.
 *
 * @param level - selects one of a skill's ids, which are sorted by level
 */
export function showSkills(
  list: List,
  proxy: AnyProxy,
  monsterRefId: number,
  level: (ids: readonly number[]) => number | undefined,
): void {
  const { skill = [] } = DI.Ref.RefMgrmonsterRef.getRef('refId', monsterRefId) ?? {};
  const skills = skill.slice(1).flatMap(ids => DI.Ref.RefMgrskillRef.getRef('id', level(ids)) ?? []);
  list.init(
    undefined,
    (_index, row: Component, { id, name, level: lv }: RefRow<'skillRef'>) => {
      row.tm('lb_name').text = FW.G_W(name);
      row.tm('com_skill_icon', ViewSkilltem).updateByRefId(id, lv);
    },
    (_index, _row, { id: skillId, level: lv }: RefRow<'skillRef'>) =>
      proxy.addPanel(HeroSkillInfo, { skillId, lv }),
  );
  list.update(skills);
}
