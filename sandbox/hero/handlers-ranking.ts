import type { Rankings } from '#sandbox/people/rankings';

/** Ranks players by their strongest hero of one kind. */
export const rankings: Rankings = {
  MonsterOneRank: ({ records }, subType) => {
    const alike = records.CmdMonsterVO.all().filter(({ monsterRefId }) => `${monsterRefId}` === subType);
    return Math.max(0, ...alike.map(({ configInfo }) => configInfo?.monsterPower ?? 0));
  },
};
