import { ViewExtend } from '#app/base/view-extend';
import { DI } from '#app/controller/di';
import type { CmdMonsterInfo, CmdMonsterVO } from '#app/generated/messages';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { campBonus, campsOf } from '#app/utils/camp-bonus';

/** Maximum number of groups, which is the number of heroes in a team. */
const places = 6;

/** Shows the number of heroes of each camp in a team, and the bonus for heroes of the same camp. */
export class ViewCampItem extends ViewExtend {
  static readonly urls = ['ui://公用0组件/公用_八卦'];

  static readonly __cname = 'ViewCampItem';

  /** @param reliefCamp - camp that the relief hero counts for; -1 for none */
  updateByFormationInfos(
    heroes: readonly (Pick<CmdMonsterVO, 'monsterRefId'> | undefined)[],
    reliefCamp = -1,
  ): void {
    const camps = heroes.flatMap(hero => (hero ? DI.ModelMgr.ModelHero.getCampById(hero.monsterRefId) : []));
    this.showCamps(reliefCamp > 0 ? [...camps, reliefCamp] : camps);
  }

  /** Shows the camps of fighters in a battle. */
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
