import { DI } from '#app/controller/di';
import type { CmdBattlePlayerInfo, CmdMonsterInfo } from '#app/generated/messages';

/** Fields of an army that its portraits need. */
export interface Army {
  monsterInfo: readonly Pick<
    CmdMonsterInfo,
    'id' | 'monsterRefId' | 'star' | 'caste' | 'level' | 'location' | 'round' | 'curHp' | 'maxHp'
  >[];
  playerInfo: Pick<CmdBattlePlayerInfo, 'name'>;
}

type Fighter = Army['monsterInfo'][number];

/** Leader of an army: the hero that it is named after, or else the strongest initial one. */
export function leaderOf({ monsterInfo, playerInfo }: Army): Fighter | undefined {
  const first = monsterInfo.filter(({ location, round }) => location && !round);
  const namesake = first.find(({ monsterRefId }) => {
    const name = DI.Ref.RefMgrmonsterRef.getRef('refId', monsterRefId)?.name;
    return name && playerInfo.name.includes(name);
  });
  return namesake ?? first.toSorted((one, other) => compare(strengthOf(other), strengthOf(one)))[0];
}

/** Criteria for the strongest fighter, most important first. Captains have a larger scale than soldiers. */
function strengthOf({ monsterRefId, star, caste, level }: Fighter): number[] {
  const { scale = 1 } = DI.Ref.RefMgrmonsterScaleRef.getRef('id', monsterRefId) ?? {};
  return [scale, star, caste, level];
}

function compare(one: readonly number[], other: readonly number[]): number {
  const at = one.findIndex((value, index) => value !== other[index]);
  return at < 0 ? 0 : one[at] - other[at];
}
