/*
 * Compares a hero with what its player could reach by now. Both sides are reduced to level, star,
 * rank and equipment and go through the same `scoresOf`, so their scores can be compared one by
 * one.
 */
import { MonsterScoreType } from '#app/generated/enums';
import type { CmdMonsterScore } from '#app/generated/messages';
import { handlers } from '#sandbox/core/rules';
import { getRow } from '#sandbox/core/tables';
import type { Hero } from './heroes';

type State = Pick<Hero, 'level' | 'star' | 'caste'> & { equipment: number };

const places = 4;
const highestQuality = 6;

export default handlers({
  /** Scores a hero, and the best that is possible at the player's level. */
  CmdMonsterScoreReqMsg({ role, records }, { selfMonsterId }) {
    const hero = records.CmdMonsterVO.get(selfMonsterId);
    const { levelMax, rankMax } = getRow('monsterStarRankLimitRef', hero.star, 'monsterStarRefId');
    const equipment = hero.equipments.reduce(
      (sum, piece) => sum + getRow('equipmentRef', piece.equipmentRefId).score,
      0,
    );
    // Player level 25 gives quality 4, and from level 40 on it stays at 6.
    const quality = Math.min(2 + Math.floor(role.level / 10), highestQuality);
    // Level, star and equipment are at least the hero's own, so a hero ahead of the estimate isn't
    // scored above the maximum. At player level 25, equipment of quality 4 counts 4 * 100 * 16 =
    // 6400.
    const possible = {
      level: Math.max(Math.min(levelMax, 20 + role.level * 3), hero.level),
      star: Math.max(5 + Math.floor(role.level / 15), hero.star),
      caste: rankMax,
      equipment: Math.max(places * 100 * quality ** 2, equipment),
    };
    return { score: scoresOf(possible), selfScore: scoresOf({ ...hero, equipment }) };
  },
});

function scoresOf({ level, star, caste, equipment }: State): CmdMonsterScore[] {
  return [
    { type: MonsterScoreType.MonsterLevel, score: level * 10 },
    { type: MonsterScoreType.MonsterStar, score: star * 100 },
    { type: MonsterScoreType.MonsterCaste, score: caste * 150 },
    { type: MonsterScoreType.MonsterEquipment, score: equipment / 10 },
  ];
}
