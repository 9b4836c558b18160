/*
 * Stores the wish to skip battles as one parameter of the ride's formation. Reading looks for its
 * key with the value CHECK; writing changes a clone of the team and saves it together with its
 * fight value. Without heroes in the team, reading gives false and saving does nothing.
 */
import { DI } from '#app/controller/di';
import {
  CmdFormationFunctionParamKeyType,
  CmdFormationFunctionParamValueType,
  heroFormationType,
} from '#app/enum/formation';
import type { CmdFormationVO } from '#app/generated/messages';
import { Func } from '#framework/func';

const key = CmdFormationFunctionParamKeyType.EXPEDITION_CHAPTER_INFO_TOGGLE;
const { CHECK, NOT_CHECK } = CmdFormationFunctionParamValueType;

const team = (): CmdFormationVO | undefined =>
  DI.ModelMgr.ModelHero.getBattleInfo(heroFormationType.expedition);

/** Battles can only be skipped with a saved team. */
export function canSkipBattles(): boolean {
  return !!team()?.monsters.length;
}

/** Whether the player skips the battles of the ride. Saved with the team. */
export function isSkipping(): boolean {
  return canSkipBattles() && team()!.param.some(param => param.key === key && param.value === CHECK);
}

export async function saveSkipSetting(isWanted: boolean): Promise<void> {
  if (!canSkipBattles()) return;
  const info = Func.deepClone(team()!);
  // Removes the old entry first, because a leftover CHECK would still satisfy the `some` in
  // `isSkipping`.
  info.param = [
    ...info.param.filter(param => param.key !== key),
    { key, value: isWanted ? CHECK : NOT_CHECK },
  ];
  const heroes = info.monsters.map(({ monsterUniqueId }) => DI.CacheMgr.getCmdMonsterVO(monsterUniqueId));
  await DI.ModelMgr.ModelHero.saveTeam(info, DI.ModelMgr.ModelHero.getTeamFightValue(heroes));
}
