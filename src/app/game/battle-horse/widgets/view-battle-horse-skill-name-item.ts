import { ViewBattleHorseSkilltem } from './view-battle-horse-skilltem';

/** A horse's skill above its name. */
export class ViewBattleHorseSkillNameItem extends ViewBattleHorseSkilltem {
  static override readonly urls = ['ui://公用0组件/公用_战马技能item_带名字'];
}
