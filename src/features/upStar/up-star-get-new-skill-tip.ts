/*
 * Presents one gained or improved skill of a hero with its icon, name and description. The
 * parameters come from the comparison made by the rank screen, and the texts from the skill's
 * table row. A tap on the icon opens the details, and a tap on the screen closes it.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { SkillChange } from '#app/game/hero/growth/compare-heroes';
import type { MonsterVO } from '#app/game/hero/monster-vo';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { showHeroSkill } from '#app/widgets/heroes/hero-skill-info';
import { ViewSkilltem } from '#app/widgets/heroes/view-skilltem';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';

export interface NewSkillParams {
  /** Only the first skill is shown. */
  skills: readonly SkillChange[];
  /**
   * The hero as he is after the upgrade.
   */
  vo: MonsterVO;
}

/** Shows a hero's new skill. */
export class UpStarGetNewSkillTip extends GameLayerProxy<NewSkillParams> {
  override getUIClass = () => LayerUpStarGetNewSkillTip;
  override getUrl = () => 'ui://武将升星_进阶成功提示/组件_领悟新技能';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerUpStarGetNewSkillTip extends GameLayer<UpStarGetNewSkillTip> {
  override readonly tables = ['skinRef'] as const;
  override readonly closesForOthers = true;

  /**
   * Takes the first skill out of the list, which therefore must not be empty.
   */
  override init({ skills: [skill], vo }: NewSkillParams): void {
    const { com } = this;
    const { skillRefId, level } = skill;
    const row = DI.Ref.RefMgrskillRef.getRef('id', skillRefId);
    // Prefers the record that the hero was made from, and uses the `MonsterVO` itself if it
    // carries none.
    com.tm('com_hero', ViewHeroItem).updateByVo(vo.serverVO ?? vo);
    com.tm('com_skill_icon', ViewSkilltem).updateByRefId(skillRefId, level);
    com.tm('com_skill_icon').setClick(() => showHeroSkill(this.proxy, skill, vo));
    // The row can be missing, hence the fallbacks for both texts.
    com.tm('lb_name').text = FW.G_W(row?.name ?? '');
    com.tm('lb_desc').text = FW.G_W(row?.desc ?? '');
    com.opaque = true;
    com.setClick(this.unload, this);
  }
}
