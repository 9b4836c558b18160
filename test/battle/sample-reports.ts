/*
 * Produces battle reports by building two armies and passing them to the battle simulator with a
 * seed. Three of the functions use fixed teams, against a stage's army or another team, so only
 * the stage or the seed varies. The last draws its armies from a generator that starts from the
 * same seed as the battle, so one number describes the whole case.
 */
import { enumBattleType } from '#app/enum/battle-type';
import { HeroId } from '#app/enum/hero-id';
import type { CmdBattleReportVO } from '#app/generated/messages';
import { heroes } from '#ref/hero';
import { armyOf, stageArmy } from '#sandbox/battle/armies';
import type { Army } from '#sandbox/battle/army';
import { fight } from '#sandbox/battle/battle';
import { getStage } from '#sandbox/battle/stage-battles';
import { Random } from '#sandbox/core/random';
import { findRow } from '#sandbox/core/tables';

const { zhangFei, guanYu, zhenMi, zhugeLiang, sunShangxiang, fuHao, luBu, xiShi, zhangLiang, baiQi } = HeroId;

/**
 * Looked up on import, so the row must exist for any function here to be usable.
 */
const stage = findRow('stageRef_8', 802510, 'stageRefId')!;
const fightType = enumBattleType.test;

/** A battle against a stage with reinforcements, a beast, beauties and ploys. */
export function sampleReport(seed = 1): CmdBattleReportVO {
  const team = [zhangFei, guanYu, zhenMi, zhugeLiang, sunShangxiang];
  const left = armyOf(team, { playerId: 1, name: '青衫客', level: 30, caste: 2 });
  // The seed in the id keeps reports of different seeds apart.
  const report = { stageRefId: stage.stageRefId, battleId: `sample ${seed}` };
  return fight({ left, right: stageArmy(stage), seed, fightType, report });
}

/** The battle of any stage. Stages without enemies get another player's team as opponent. */
export function stageReport(stageRefId: number): CmdBattleReportVO {
  const team = [zhangFei, guanYu, zhenMi, zhugeLiang, sunShangxiang];
  const left = armyOf(team, { playerId: 1, name: '青衫客', level: 100, caste: 4 });
  const fought = getStage(stageRefId);
  const rivals = armyOf([fuHao, luBu, xiShi, zhangLiang, baiQi], {
    playerId: 2,
    name: '白袍客',
    level: 100,
    caste: 4,
  });
  // `stageArmy` is called only for a stage that has an enemy; otherwise the rivals step in.
  const right = fought.enemy ? stageArmy(fought) : rivals;
  const report = { stageRefId, battleId: `${stageRefId}` };
  // The stage decides the type of fight here, unlike in the other functions.
  return fight({ left, right, seed: 1, fightType: fought.fightType, report });
}

/** A battle between two armies with every kind of support: titles, arrays, beasts, beauties and full sky books. */
export function fullReport(): CmdBattleReportVO {
  // Builds one side with full support. `playerId` also picks the beast, so player 1 gets 1,100,001
  // and player 2 gets 1,100,002. Titles follow the location: location 1 gives 340,003. Heroes are
  // copied to add the title, which leaves those from `armyOf` unchanged.
  const army = (playerId: number, name: string, team: readonly number[], array: number): Army => {
    const { heroes: fighters, ...rest } = armyOf(team, { playerId, name, level: 100, caste: 4 });
    return {
      ...rest,
      heroes: fighters.map(({ hero, location }) => ({
        location,
        hero: { ...hero, titleRefId: 340_002 + location },
      })),
      beast: { refId: 1_100_000 + playerId, skillLevel: 1 },
      beauties: [1, 2, 3].map(beauty => ({ refId: 1_600_000 + beauty, skillLevel: 1 })),
      ploys: [1, 2, 3, 4].map(ploy => ({ refId: 2_200_000 + ploy, star: 0 })),
      array: { refId: array, level: 1, grade: 1 },
    };
  };
  const left = army(1, '一剑光寒十四州', [zhangFei, guanYu, zhenMi, zhugeLiang, sunShangxiang], 2);
  const right = army(2, '满堂花醉三千客', [fuHao, luBu, xiShi, zhangLiang, baiQi], 3);
  return fight({ left, right, seed: 5, fightType });
}

/** A battle between random armies with random support. */
export function anyReport(seed: number): CmdBattleReportVO {
  const random = new Random(seed);
  const army = (playerId: number): Army => {
    const all = heroes.map(({ refId }) => refId);
    // Taking each drawn hero out of the list keeps a team free of duplicates. The list is made
    // anew for each army, so both sides may still share a hero.
    const team = Array.from({ length: 5 }, () => all.splice(random.below(all.length), 1)[0]);
    const { heroes: fighters, ...rest } = armyOf(team, { playerId, level: 1 + random.below(100) });
    // The first three fighters get round 0, the last two a round from 0 to 3. Slicing from a
    // random start leaves three beauties down to none, and two ploys down to none: a start of 1
    // keeps the last two beauties.
    return {
      ...rest,
      heroes: fighters.map((fighter, place) => ({ ...fighter, round: place > 2 ? random.below(4) : 0 })),
      beast: { refId: 1100001 + random.below(2), skillLevel: 1 },
      beauties: [1600001, 1600002, 1600003].slice(random.below(4)).map(refId => ({ refId, skillLevel: 1 })),
      ploys: [2200001, 2200002].slice(random.below(3)).map(refId => ({ refId, star: 0 })),
    };
  };
  // Both armies draw from one generator, left before right. Changing the order or number of draws
  // gives different battles for the same seeds.
  return fight({ left: army(1), right: army(2), seed, fightType });
}
