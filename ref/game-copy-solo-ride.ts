/*
 * Generates three difficulties of the same fifteen battles, with their rewards, chests and
 * captains. `opponents` sets the order of the stages, and its names decide where a captain stands:
 * a name that is also in `guardians` gets that captain's monster row. `stageId` and `guardianId`
 * are the joints between the tables, since the rows that define an id and those that refer to it
 * call the same function.
 */
import { enumBattleType } from '#app/enum/battle-type';
import { Currency, Item } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import type { Tables } from '#app/ref/ref-rows';
import type { StageEnemy } from '#app/ref/rows/battle';
import { numbers, rounded } from './shared/curves';
import { goods } from './shared/goods';
import { helpText } from './shared/help-text';
import { fighter, guard, strategist } from './shared/hero-skills';
import { leaderRows } from './shared/monster-rows';
import type { Privileges } from './shared/privilege';
import type { skillForms } from './shared/skill-forms';
import { powerAgainst, troop } from './shared/troops';
import { captainStrength } from './stage-troops';

const { gold, diamonds, rideCoins } = Currency;
const { rareVoucher, ascensionPill } = Item;

/** The captains of the passes with their skills. */
const guardians: [name: string, type: number, skill: string, form: keyof typeof skillForms][] = [
  ['孔秀', fighter, '东岭阻关', 'strike'],
  ['孟坦', fighter, '诱敌回马', 'charge'],
  ['韩福', strategist, '洛阳暗箭', 'poisonedArrows'],
  ['卞喜', fighter, '流星飞锤', 'fury'],
  ['王植', strategist, '驿馆夜火', 'fire'],
  ['秦琪', guard, '黄河断渡', 'breach'],
];
/**
 * Captains lie 100 ids apart: the first has 888_001, the third 888_201. An unknown name would give
 * 887_901, because `findIndex` returns -1, so `enemies` checks the name before it calls this.
 */
const guardianId = (name: string) => 888_001 + guardians.findIndex(guardian => guardian[0] === name) * 100;

/** The opponents: three for each of the five passes. */
const opponents = [
  ['东岭斥候', '东岭关兵', '孔秀'],
  ['洛阳哨骑', '孟坦', '韩福'],
  ['汜水巡骑', '镇国寺伏兵', '卞喜'],
  ['荥阳守军', '驿馆火兵', '王植'],
  ['渡口水卒', '滑州援军', '秦琪'],
].flat();
const stagesPerPass = 3;
/**
 * Fifteen opponents make five passes. The number of opponents must stay a multiple of
 * `stagesPerPass`, or the division gives a fraction.
 */
const passes = numbers(1, opponents.length / stagesPerPass);

/** Growth of the soldiers at the first stage of each difficulty, and per further stage. */
const difficulties = [
  { difficulty: 1, growth: 60, step: 4 },
  { difficulty: 2, growth: 90, step: 5 },
  { difficulty: 3, growth: 155, step: 6 },
];

/**
 * Difficulty 2, stage 7 becomes 12_000_207. The ids stay distinct as long as a difficulty has
 * fewer than 100 stages.
 */
const stageId = (difficulty: number, stage: number) => 12_000_000 + difficulty * 100 + stage;

/** Soldiers, with the captain in their middle if there is one. */
function enemies(stage: number, growth: number): StageEnemy[] {
  const name = opponents[stage - 1];
  const men = troop({ army: '曹军', growth, turn: stage });
  // Only the monster id of the second man changes; the other fields stay as `troop` made them.
  // This happens on the five pass stages and also on stage 5, whose opponent is a captain too.
  if (guardians.some(guardian => guardian[0] === name)) men[1].monsterRefId = guardianId(name);
  return men;
}

export const privileges = {
  expeditionRebornTotalCount: {
    type: 206,
    name: '千里单骑复活',
    // Level 0 gives 2 and level 5 gives 4: one more for every two full levels.
    atVip: level => 2 + Math.floor(level / 2),
    line: times => `千里单骑每日可复活${times}名武将`,
  },
} satisfies Privileges;

/**
 * The first two tables both run through every difficulty and opponent, which gives 45 matching
 * rows each. A chest belongs to the last stage of its pass, so pass 2 asks for stage 6. Vouchers
 * start at the third pass: difficulty 2, pass 3 yields 70 diamonds, 70 ride coins and 2 vouchers.
 */
export default {
  expeditionRef: difficulties.flatMap(({ difficulty }) =>
    opponents.map((_name, index) => ({
      refId: difficulty,
      expeditionStage: index + 1,
      stageRefId: stageId(difficulty, index + 1),
    })),
  ),

  stageRef_12: difficulties.flatMap(({ difficulty, growth, step }) =>
    opponents.map((stageName, index) => {
      const stage = index + 1;
      // The index counts from 0, so the first stage has the plain `growth`. Difficulty 3 rises
      // from 155 to 239 at the fifteenth stage.
      const grown = growth + step * index;
      const isPass = stage % stagesPerPass === 0;
      // Each pass has one entry in the list of scenes, so a sixth pass would need a sixth scene.
      // Difficulty 1 pays 11 ride coins at its first stage.
      return {
        stageRefId: stageId(difficulty, stage),
        fightType: enumBattleType.expedition,
        stageName,
        scene: [101, 103, 107, 106, 105][Math.floor(index / stagesPerPass)],
        pow: powerAgainst(grown),
        enemy: enemies(stage, grown),
        reward: [
          goods(rideCoins, 6 + 4 * difficulty + stage),
          goods(gold, rounded(8000 * difficulty * (1 + 0.2 * stage))),
          ...(isPass ? [goods(ascensionPill, 20 * difficulty)] : []),
        ],
      };
    }),
  ),

  expeditionRewardRef: difficulties.flatMap(({ difficulty }) =>
    passes.map(pass => ({
      refId: difficulty,
      boxId: pass,
      preExpeditionStage: pass * stagesPerPass,
      reward: [
        goods(diamonds, 20 * difficulty + 10 * pass),
        goods(rideCoins, 20 * difficulty + 10 * pass),
        ...(pass > 2 ? [goods(rareVoucher, difficulty)] : []),
      ],
    })),
  ),

  expeditionConfigRef: [{ key: 'expeditionRebornCost', value: [goods(diamonds, 50)] }],

  ...leaderRows(
    guardians.map(([name, type, skill, form]) => {
      return { refId: guardianId(name), name, camp: 1, type, skill, form, strength: captainStrength };
    }),
  ),

  systemDescRef: [
    helpText(
      NormalInfoType.Expedition,
      '千里单骑',
      '每日选定一种难度，沿途连过五关，共十五场战斗。零点之后，重新出发。',
      '武将的伤势带入下一场战斗，阵亡者不能再出战，可花费元宝复活；守军的伤势同样保留。',
      '每过一关，可开启关前宝箱。战斗所得千里功，可在千里商城换取珍物。',
      '每日可雇佣一名好友支援的武将同行。通关一种难度，方可挑战更高难度。',
    ),
  ],
} satisfies Tables;
