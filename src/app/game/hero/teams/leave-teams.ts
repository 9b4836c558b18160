import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import type { CmdMonsterFormationRspMsg, CmdMonsterVO } from '#app/generated/messages';
import { editTeam } from '#app/widgets/heroes/edit-team';
import { Func } from '#framework/func';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { StringUtil } from '#framework/string-util';

// Heroes have to leave their teams before they are consumed or changed.

type Owned = Pick<CmdMonsterVO, 'monsterUniqueId' | 'playerId'>;

const dismissal = '分解';

function refuseInXuZhou(): false {
  DI.showTipFW('请前往徐州之战下阵武将');
  return false;
}

function nameOf(teamRefId: number): string {
  const name = DI.ModelMgr.ModelHero.getTypes().find(type => type?.refId === teamRefId)?.name;
  return FW.G_W(name ?? '');
}

/** Tells the player that a team would be empty without a hero, and offers to open it. */
export function askToChangeTeam(teamRefId: number): void {
  if (teamRefId === FormationType.xuZhou) {
    refuseInXuZhou();
    return;
  }
  const text = FW.G_W('【{0}】布阵仅有当前武将或为援军中，需要手动前往调整布阵，是否前往');
  DI.CtrlMgr.CtrlTip.showPanelTip({
    tip: StringUtil.format(text, nameOf(teamRefId)),
    isDouble: true,
    rightCallback: () =>
      DI.CtrlMgr.CtrlHero.heroFormation.load({
        refId: teamRefId,
        lockType: true,
        lockTypeNoFight: true,
        skipOpen: true,
      }),
  });
}

/** Asks whether heroes may leave these teams, and then dismisses them if that is the action. */
export async function askToLeaveTeams(
  teamRefIds: readonly number[],
  action: string,
  heroes: readonly Owned[],
): Promise<void> {
  const { ModelHero, ModelXuZhoubattle } = DI.ModelMgr;
  const battle = await ModelXuZhoubattle.CmdXuzhouBattleInfoReqMsg();
  const fighters: { id: Int64; playerId: Int64 }[] = battle?.selfMonsters ?? [];
  const fights = ({ monsterUniqueId, playerId }: Owned) =>
    fighters.some(fighter => fighter.id === monsterUniqueId && fighter.playerId === playerId);
  if (heroes.some(fights)) {
    refuseInXuZhou();
    return;
  }
  const lastHeroTeam = teamRefIds.find(id => {
    const team = ModelHero.getBattleInfo(id);
    return !!team && team.monsters.length <= 1;
  });
  if (lastHeroTeam !== undefined) {
    askToChangeTeam(lastHeroTeam);
    return;
  }
  if (!teamRefIds.length) return;
  const text = FW.G_W('该武将处于布阵状态，继续操作该武将将会结束所有布阵，并执行{0}操作，是否继续');
  DI.CtrlMgr.CtrlTip.showPanelTip({
    tip: StringUtil.format(text, FW.G_W(action)),
    isDouble: true,
    rightCallback: () => {
      if (action === dismissal) void dismissFrom(teamRefIds, heroes);
    },
  });
}

/** Removes the heroes from their teams and dismisses them. Stops if one of them has to stay. */
async function dismissFrom(teamRefIds: readonly number[], heroes: readonly Owned[]): Promise<void> {
  const { ModelHero } = DI.ModelMgr;
  for (const hero of heroes) {
    for (const id of ModelHero.isOnBattleIndes(hero.monsterUniqueId, ModelHero.getBattleInfos())) {
      if (teamRefIds.includes(id) && !(await leaveTeam(id, hero))) return;
    }
  }
  await ModelHero.CmdMonsterSplitReqMsg(heroes.map(({ monsterUniqueId }) => monsterUniqueId));
}

/** Removes a hero from a team. Resolves to a falsy value if he has to stay. The player has seen the reason. */
export async function leaveTeam(
  teamRefId: number,
  { monsterUniqueId, playerId }: Owned,
): Promise<CmdMonsterFormationRspMsg | false | undefined> {
  if (teamRefId === FormationType.xuZhou) return refuseInXuZhou();
  const { ModelHero } = DI.ModelMgr;
  const team = Func.deepClone(ModelHero.getBattleInfo(teamRefId));
  if (!team) return false;
  const isOwn = playerId === DI.CacheMgr.getCmdPlayer()?.playerId;
  const relief = team.relief?.monster;
  // Only the relief can be a lent hero.
  if (!isOwn || (relief?.monsterUniqueId === monsterUniqueId && relief.playerId === playerId)) {
    team.relief = null;
  } else if (team.monsters.length <= 1) {
    DI.showTip(nameOf(teamRefId) + FW.G_W('至少上阵一个武将'));
    editTeam(teamRefId);
    return false;
  } else {
    team.monsters = team.monsters.filter(place => place.monsterUniqueId !== monsterUniqueId);
  }
  const heroes = team.monsters.map(place => ModelHero.getCmdHeroByUid(place.monsterUniqueId));
  return ModelHero.saveTeam(team, ModelHero.getTeamFightValue(heroes));
}
