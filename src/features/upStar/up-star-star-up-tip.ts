/*
 * Shows a star upgrade with a card of the hero before and after it, the differences in his
 * attributes and the changed skills. The record comes from before the upgrade, so the new state is
 * derived by adding one star. `compare` supplies the skills for the list and the upgraded hero for
 * their details.
 */
import { DI } from '#app/controller/di';
import type { SkillChange } from '#app/game/hero/growth/compare-heroes';
import type { CmdMonsterVO } from '#app/generated/messages';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { showHeroSkill } from '#app/widgets/heroes/hero-skill-info';
import { ViewSkilltem } from '#app/widgets/heroes/view-skilltem';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { GrowthResult, GrowthResultProxy } from './growth-result';

/** Shows a hero after a star upgrade. */
export class UpStarStarUpTip extends GrowthResultProxy {
  override getUIClass = () => LayerUpStarStarUpTip;
  override getUrl = () => 'ui://武将升星_进阶成功提示/组件_升星成功';
}

class LayerUpStarStarUpTip extends GrowthResult<UpStarStarUpTip> {
  override init(hero: CmdMonsterVO | undefined): void {
    // Without a record the screen stays unfilled, but the inherited `enter` still lets a tap close
    // it.
    if (!hero) return;
    const { com } = this;
    const { star } = hero;
    com.tm('com_hero', ViewHeroItem).updateByVo(hero);
    // A copy keeps the skin and the other fields and leaves `hero` as the state before the
    // upgrade, which `compare` needs next.
    com.tm('com_hero1', ViewHeroItem).updateByVo({ ...hero, star: star + 1 });
    const { skills, vo } = this.compare(hero, { star: star + 1 });
    com.setSelectedPage('技能变化', !!skills.length);
    // Uses the upgraded hero, so the details match the new skill levels.
    const openSkill = (_index: number, _row: Component, skill: SkillChange) =>
      void showHeroSkill(this.proxy, skill, vo);
    com.tm('list_skill', List).init(this, showSkill, openSkill);
    com.tm('list_skill', List).update(skills);
  }
}

function showSkill(_index: number, row: Component, { skillRefId, level }: SkillChange): void {
  row.tm('com_skill_icon', ViewSkilltem).updateByRefId(skillRefId, level);
  row.tm('lb_name').text = FW.G_W(DI.Ref.RefMgrskillRef.getRef('id', skillRefId)?.name ?? '');
}
