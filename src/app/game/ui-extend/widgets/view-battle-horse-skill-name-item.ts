import { ViewBattleHorseSkilltem } from './view-battle-horse-skilltem';

/** The same above its name. */
export class ViewBattleHorseSkillNameItem extends ViewBattleHorseSkilltem {
  static override readonly __cname = 'ViewBattleHorseSkillNameItem';
}
