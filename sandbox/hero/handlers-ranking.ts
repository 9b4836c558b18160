import type { Rankings } from '#sandbox/people/rankings';

/** The strongest copy of one kind of hero that a player has. */
export const rankings: Rankings = {
  MonsterOneRank: ({ records }, subType) => {
    const alike = records.CmdMonsterVO.all().filter(({ monsterRefId }) => `${monsterRefId}` === subType);
    return Math.max(0, ...alike.map(({ configInfo }) => configInfo?.monsterPower ?? 0));
  },
};
