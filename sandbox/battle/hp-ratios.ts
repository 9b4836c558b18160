import type { CmdBattleReportVO, CmdMonsterBattleInfo } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';
import type { Army } from './army';

/**
 * Which share of his life each hero has left, from 0 to 1, by his own id. Who isn't in it is unhurt. Modes whose heroes
 * don't recover between battles keep one for each player: see `BattleKind`.
 */
export type HpRatios = Record<Int64, number | undefined>;

/** The army without its fallen, and everybody as hurt as he is. */
export function withHpRatios(army: Army, ratios: HpRatios): Army {
  const heroes = army.heroes.flatMap(entry => {
    const nowHpRatio = ratios[entry.hero.monsterUniqueId] ?? 1;
    return nowHpRatio ? { ...entry, hero: { ...entry.hero, nowHpRatio } } : [];
  });
  const isRelieved = heroes.some(({ relieves }) => relieves);
  return { ...army, heroes, reliefCamp: isRelieved ? army.reliefCamp : undefined };
}

/** Takes down what a battle has left of those on its left side. */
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

/** The same for everybody to whom anything has happened, by his id in the battle. */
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
