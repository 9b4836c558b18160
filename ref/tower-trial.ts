/*
 * Builds a tower of eighty floors in eight halls, where each floor offers three stars for three
 * conditions. `towerFloors` calls the function below for each floor and returns floors and stages
 * apart. The export joins the conditions to the floors afterwards, by their number, and lists the
 * texts of the condition types.
 */
import { enumBattleType } from '#app/enum/battle-type';
import { Currency, Item } from '#app/enum/goods';
import type { Tables } from '#app/ref/ref-rows';
import { chapters } from './shared/chapters';
import { rounded } from './shared/curves';
import { towerFloors } from './shared/tower-floors';
import { trialGoods } from './shared/tower-goods';
import { growthAlongCampaign, powerAgainst, troop } from './shared/troops';

const { gold, diamonds } = Currency;

const halls = ['寒铁狱', '幽火廊', '锁龙渊', '断魂桥', '血战台', '修罗场', '万刃窟', '镇魔殿'];
const floorsInHall = 10;
const ordinals = [...'一二三四五六七八九十'];
const captainEvery = 5;

/**
 * Places a floor on the growth curve of the campaign: floor 1 at 29.25 and floor 80 at 128.
 */
const growthAt = (floor: number): number => growthAlongCampaign(28 + 1.25 * floor);

const { floors, stages } = towerFloors(enumBattleType.towerS, halls.length * floorsInHall, floor => {
  const hall = Math.floor((floor - 1) / floorsInHall);
  // The halls borrow their armies and captains from the chapters, starting with the fifth; the
  // remainder wraps around when the chapters run out.
  const { army, captain } = chapters[(hall + 4) % chapters.length];
  const isLed = floor % captainEvery === 0;
  const growth = growthAt(floor);
  // Floor 30 has a captain and is divisible by 3, so its first reward has all three parts: 8 star
  // stones, 17 pills and 30 diamonds. Each win there gives 90 tokens.
  return {
    stageName: `${halls[hall]}·其${ordinals[(floor - 1) % floorsInHall]}`,
    figure: isLed ? captain : `${army}${['术士', '盾兵', '枪兵', '弓手'][floor % 4]}`,
    enemy: troop({ army, captain: isLed ? captain : undefined, growth, turn: floor }),
    pow: powerAgainst(growth),
    firstReward: [
      ...(isLed ? [{ refId: trialGoods.starStones, number: 5 + Math.floor(floor / 10) }] : []),
      ...(floor % 3 ? [] : [{ refId: Item.ascensionPill, number: 10 + Math.floor(floor / 4) }]),
      { refId: diamonds, number: 30 },
    ],
    reward: [
      { refId: trialGoods.tokens, number: 30 + 2 * floor },
      { refId: gold, number: rounded(20_000 * floor ** 0.5) },
    ],
  };
});

/** Conditions for stars. `type` is an id of `trialTowerConditionRef`. */
const won = { type: 1, number: 1 };
const fallenAtMost = (number: number) => ({ type: 2, number });
const roundsAtMost = (number: number) => ({ type: 3, number });
/** Remaining HP in ten-thousandths. */
const lifeAtLeast = (number: number) => ({ type: 22, number });

/** The three conditions of a floor. Floors with a captain have harder ones. */
function conditionsAt(floor: number) {
  const isHard = floor % captainEvery === 0;
  // Odd floors limit the fallen and even floors ask for remaining life. Floor 5 allows no fallen
  // hero, floor 4 asks for 50% life and floor 10 for 60%.
  const survival = floor % 2 ? fallenAtMost(isHard ? 0 : 1) : lifeAtLeast(isHard ? 6000 : 5000);
  return [won, survival, roundsAtMost(isHard ? 6 : 5)];
}

/**
 * Each `type` used in a condition needs its row in `trialTowerConditionRef`, so a new kind of
 * condition is added in both places.
 */
export default {
  trialTowerRef: floors.map(floor => ({ ...floor, starCondition: conditionsAt(floor.floor) })),
  trialTowerConditionRef: [
    { refId: 1, desc: '战斗胜利' },
    { refId: 2, desc: '阵亡武将不超过N名' },
    { refId: 3, desc: '在N回合内取胜' },
    { refId: 22, desc: '全队剩余生命不低于N%,number' },
  ],
  stageRef_34: stages,
} satisfies Tables;
