import type { CmdMonsterSkillVO } from '#app/generated/messages';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import { ViewSkillBase } from './view-skill-base';

/** A hero's skill. */
export class ViewSkilltem extends ViewSkillBase {
  static readonly urls = ['ui://公用0组件/公用_组件_技能图标'];

  static readonly __cname: string = 'ViewSkilltem';

  updateByRefId(skillId: number, level?: number): void {
    this.showSkill(skillId, level);
  }

  /** Shows a skill about which a tap tells, over the screen that shows it. */
  updateByRefId2({ skillRefId, level }: CmdMonsterSkillVO, owner: AnyProxy): void {
    this.owner = owner;
    this.showTips = true;
    this.showSkill(skillRefId, level);
  }
}
