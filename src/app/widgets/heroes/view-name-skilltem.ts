import { ViewSkilltem } from './view-skilltem';

/** Skill icon with the skill's name. */
export class ViewNameSkilltem extends ViewSkilltem {
  static override readonly urls = ['ui://公用0组件/公用_组件_技能图标带名字'];
}
