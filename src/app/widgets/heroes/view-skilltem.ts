import type { CmdMonsterSkillVO } from '#app/generated/messages';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import { ViewSkillBase } from './view-skill-base';

/** Icon of a hero's skill. */
export class ViewSkilltem extends ViewSkillBase {
  static readonly urls = ['ui://公用0组件/公用_组件_技能图标'];

  static readonly __cname: string = 'ViewSkilltem';

  updateByRefId(skillId: number, level?: number): void {
    this.showSkill(skillId, level);
  }

  /** Shows a skill whose description opens on a tap, as a panel of `owner`. */
  updateByRefId2({ skillRefId, level }: CmdMonsterSkillVO, owner: AnyProxy): void {
    this.owner = owner;
    this.showTips = true;
    this.showSkill(skillRefId, level);
  }
}
