import { DI } from '#app/controller/di';
import type { CmdBattlePlayerInfo, CmdMonsterInfo } from '#app/generated/messages';

/** An army as far as the pictures of its people need it. */
export interface Army {
  monsterInfo: readonly Pick<
    CmdMonsterInfo,
    'id' | 'monsterRefId' | 'star' | 'caste' | 'level' | 'location' | 'round' | 'curHp' | 'maxHp'
  >[];
  playerInfo: Pick<CmdBattlePlayerInfo, 'name'>;
}

type Fighter = Army['monsterInfo'][number];

/** Who stands for a side: whom it is named after, or the strongest of those who begin the battle. */
export function leaderOf({ monsterInfo, playerInfo }: Army): Fighter | undefined {
  const first = monsterInfo.filter(({ location, round }) => location && !round);
  const namesake = first.find(({ monsterRefId }) => {
    const name = DI.Ref.RefMgrmonsterRef.getRef('refId', monsterRefId)?.name;
    return name && playerInfo.name.includes(name);
  });
  return namesake ?? first.toSorted((one, other) => compare(strengthOf(other), strengthOf(one)))[0];
}

/** What tells it, the most important first: captains are larger than their men. */
function strengthOf({ monsterRefId, star, caste, level }: Fighter): number[] {
  const { scale = 1 } = DI.Ref.RefMgrmonsterScaleRef.getRef('id', monsterRefId) ?? {};
  return [scale, star, caste, level];
}

function compare(one: readonly number[], other: readonly number[]): number {
  const at = one.findIndex((value, index) => value !== other[index]);
  return at < 0 ? 0 : one[at] - other[at];
}
