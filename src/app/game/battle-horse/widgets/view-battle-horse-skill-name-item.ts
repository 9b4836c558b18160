import { ViewBattleHorseSkilltem } from './view-battle-horse-skilltem';

/** Icon of a horse's skill with its name below. */
export class ViewBattleHorseSkillNameItem extends ViewBattleHorseSkilltem {
  static override readonly urls = ['ui://公用0组件/公用_战马技能item_带名字'];
}
