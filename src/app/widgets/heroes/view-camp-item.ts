import { ViewExtend } from '#app/base/view-extend';
import { DI } from '#app/controller/di';
import type { CmdMonsterInfo, CmdMonsterVO } from '#app/generated/messages';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { campBonus, campsOf } from '#app/utils/camp-bonus';

/** How many groups there is room for: as many as heroes in a team. */
const places = 6;

/** Shows the camps in a team and what their unity gives. */
export class ViewCampItem extends ViewExtend {
  static readonly urls = ['ui://公用0组件/公用_八卦'];

  static readonly __cname = 'ViewCampItem';

  /** @param reliefCamp - the camp that the hero who comes to help counts for, −1 for none */
  updateByFormationInfos(
    heroes: readonly (Pick<CmdMonsterVO, 'monsterRefId'> | undefined)[],
    reliefCamp = -1,
  ): void {
    const camps = heroes.flatMap(hero => (hero ? DI.ModelMgr.ModelHero.getCampById(hero.monsterRefId) : []));
    this.showCamps(reliefCamp > 0 ? [...camps, reliefCamp] : camps);
  }

  /** The same for those who begin a battle. */
  updateByFormationBattleInfos(fighters: readonly CmdMonsterInfo[], reliefCamp?: number): void {
    this.updateByFormationInfos(fighters, reliefCamp);
  }

  private showCamps(camps: readonly number[]): void {
    const groups = campsOf(camps);
    for (let place = 0; place < places; place++) {
      const [camp, heroes] = groups[place] ?? [0, 0];
      const group = this.tm2(`com_camp${place}`);
      group.visible = heroes > 0;
      group.setSelectedIndex('阵容', camp);
      group.tm('lb_num').text = String(heroes);
    }
    const [effect] = campBonus(camps);
    const words =
      effect && `${GameConsts.getAttrName(effect.type)}+${GameConsts.getAttrValue(effect, 0, true)}`;
    this.tm('lb_bonus').text = words ?? '';
  }
}
