import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import type { CmdMonsterVO } from '#app/generated/messages';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { bondedHeroTip } from './hero-materials';

/** Key of a team that can't change during its trial. */
const trialTeam = 'EndLessTrial';

/**
 * Helps the player to free a hero who is locked or in a team, one step at a time.
 *
 * @param purpose - reason that is shown to the player: "置换"
 */
export async function freeHero(hero: CmdMonsterVO, purpose: string): Promise<void> {
  const { ModelHero, ModelGameCopyEndlessTrial } = DI.ModelMgr;
  if (hero.isLock) {
    ask('该武将处于锁定状态，继续选择该武将会解除锁定，是否继续', () =>
      ModelHero.cmdMonsterLockReqMsg(hero.monsterUniqueId),
    );
    return;
  }
  if (ModelHero.isOnFetter(hero)) {
    DI.showTipFW(bondedHeroTip);
    return;
  }
  const teams = ModelHero.isOnBattleIndes(hero.monsterUniqueId, DI.CacheMgr.getCmdBattleInfos());
  const trial = ModelHero.getTypes().find(type => type?.key === trialTeam);
  const isOnTrial = !!trial && teams.includes(trial.refId);
  if (isOnTrial && Number(ModelGameCopyEndlessTrial.NowFightStageIds.length) > 0) {
    DI.showTip(StringUtil.format(FW.G_W('该武将处于神将试炼挑战中,无法{0}!'), FW.G_W(purpose)));
  } else if (teams.includes(FormationType.xuZhou)) {
    // The hero can't leave this team here, so he stays in the others, too.
    ModelHero.openFormationDialog(FormationType.xuZhou);
  } else if (teams.length === 1) {
    ModelHero.openFormationDialog(teams[0]);
  } else {
    ask('该武将处于布阵状态，继续选择将会解除所有布阵，是否继续？', () => leaveTeams(hero, teams));
  }
}

function ask(tip: string, goOn: () => unknown): void {
  DI.CtrlMgr.CtrlTip.showPanelTip({ tip: FW.G_W(tip), isDouble: true, rightCallback: goOn });
}

async function leaveTeams({ monsterUniqueId, playerId }: CmdMonsterVO, teams: readonly number[]) {
  for (const team of teams) {
    if (!(await DI.ModelMgr.ModelHero.removeFromFormation(team, monsterUniqueId, playerId))) return;
  }
}
