import type { CmdBattleReportVO, CmdMonsterBattleInfo } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';
import type { Army } from './army';

/**
 * Share of HP that heroes have left, from 0 to 1, by their unique id. Missing heroes have full HP. Modes in which
 * heroes don't recover between battles store these for each player, see `BattleKind`.
 */
export type HpRatios = Record<Int64, number | undefined>;

/** Returns the army with these HP ratios. Heroes at 0 are removed. */
export function withHpRatios(army: Army, ratios: HpRatios): Army {
  const heroes = army.heroes.flatMap(entry => {
    const nowHpRatio = ratios[entry.hero.monsterUniqueId] ?? 1;
    return nowHpRatio ? { ...entry, hero: { ...entry.hero, nowHpRatio } } : [];
  });
  const isRelieved = heroes.some(({ isRelief }) => isRelief);
  return { ...army, heroes, reliefCamp: isRelieved ? army.reliefCamp : undefined };
}

/** Updates the HP ratios of the left side from a battle's report. */
export function recordHpRatios(
  { leftBattleInfo, ...report }: Readonly<CmdBattleReportVO>,
  ratios: HpRatios,
): void {
  const left = hpAfter(report);
  for (const { id, monsterUniqueId } of leftBattleInfo.monsterInfo) {
    const life = left.get(id);
    if (life !== undefined) ratios[monsterUniqueId] = life;
  }
}

/** Returns the final HP ratios by the fighters' ids in the battle. Fighters that nothing happened to are missing. */
export function hpAfter({
  tlCmdBattleCombat,
}: Pick<CmdBattleReportVO, 'tlCmdBattleCombat'>): Map<number, number> {
  const states = tlCmdBattleCombat
    .flatMap(({ tlCmdBattleAction }) => tlCmdBattleAction)
    .flatMap(({ attackAction, buffAction, removeBuffAction, reliveAction }) => {
      const inAction: CmdMonsterBattleInfo[] = [
        ...(attackAction?.affectedMonster ?? []),
        ...(attackAction?.changeHpMonster ?? []),
        ...[...buffAction, ...removeBuffAction].map(({ affectedMonster }) => affectedMonster),
        ...reliveAction.map(({ monster }) => monster),
      ];
      return inAction.sort((one, other) => Number(one.index) - Number(other.index));
    });
  return new Map(states.map(({ id, curHp, maxHp }) => [id, Number(curHp) / Number(maxHp)]));
}
