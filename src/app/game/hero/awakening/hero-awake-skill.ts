/*
 * Lists the skills tied to total star levels, with the level that each one needs. The layer takes
 * no parameters and follows no hero: it reads the steps from the reference table once and looks up
 * the skill for each row.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { RefRow } from '#app/ref/ref-rows';
import { ViewSkilltem } from '#app/widgets/heroes/view-skilltem';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Skills that heroes learn at certain total levels of their stars. */
export class HeroAwakeSkill extends GameLayerProxy {
  override getUIClass = () => LayerHeroAwakeSkill;
  override getUrl = () => 'ui://武将/组件_武将_觉醒技能';
}

class LayerHeroAwakeSkill extends GameLayer<HeroAwakeSkill> {
  override readonly closesForOthers = true;
  /**
   * The steps come from another table, which ModelHeroAwake names in its own list; this layer adds
   * the skills.
   */
  override readonly tables = ['skillRef'] as const;

  override init(): void {
    const list = this.com.tm('list', List);
    list.init(this, this.showStep);
    list.update(DI.Ref.RefMgrmonsterAwakeStarSkillRef.getRefAll());
  }

  private showStep(
    _index: number,
    row: Component,
    { level, skillId }: RefRow<'monsterAwakeStarSkillRef'>,
  ): void {
    // A skill may be missing from the table. The row then has an empty name and description, but
    // still shows its level.
    const skill = DI.Ref.RefMgrskillRef.getRef('id', skillId);
    row.tm('com_skill_icon', ViewSkilltem).updateByRefId(skillId, skill?.level);
    row.tm('lb_name').text = FW.G_W(skill?.name ?? '');
    row.tm('lb_desc').text = FW.G_W(skill?.desc ?? '');
    row.tm('lb_total').text = StringUtil.format(FW.G_W('星命{0}级'), level);
  }
}
