import { enumBattleType } from '#app/enum/battle-type';
import { Currency, Item } from '#app/enum/goods';
import type { Tables } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { chapters } from './shared/chapters';
import { rounded } from './shared/curves';
import { towerFloors } from './shared/tower-floors';
import { growthAlongCampaign, powerAgainst, troop } from './shared/troops';

const { gold, diamonds, heroExperience } = Currency;
const { commonVoucher, rareVoucher, ascensionPill, goldChest, experienceChest } = Item;

/** Names of the storeys from bottom to top. */
const storeys = [
  '青云阶',
  '流霞台',
  '听涛阁',
  '望岳亭',
  '揽月楼',
  '摘星台',
  '伏虎殿',
  '降龙殿',
  '金戈堂',
  '铁马堂',
  '凌霄阁',
  '问鼎台',
  '玄武门',
  '朱雀门',
  '白虎门',
  '青龙门',
  '天枢宫',
  '天璇宫',
  '紫微宫',
  '通天殿',
];
const floorsInStorey = 10;
const ordinals = [...'一二三四五六七八九十'];

/** Every fifth floor has a captain and an additional reward. */
const captainEvery = 5;

/** Growth of the guards. The first floors are easy for players who have just unlocked the tower. */
const growthAt = (floor: number): number => growthAlongCampaign(7 + 0.72 * floor);

const { floors, stages } = towerFloors(enumBattleType.tower, storeys.length * floorsInStorey, floor => {
  const storey = Math.floor((floor - 1) / floorsInStorey);
  const { army, captain } = chapters[storey % chapters.length];
  const isLed = floor % captainEvery === 0;
  const growth = growthAt(floor);
  return {
    stageName: `${storeys[storey]}·其${ordinals[(floor - 1) % floorsInStorey]}`,
    figure: isLed ? captain : `${army}${['枪兵', '弓手', '盾兵', '术士'][floor % 4]}`,
    enemy: troop({ army, captain: isLed ? captain : undefined, growth, turn: floor }),
    pow: powerAgainst(growth),
    firstReward: firstRewardOf(floor),
    reward: [
      { refId: gold, number: rounded(5000 * floor ** 0.6) },
      { refId: heroExperience, number: rounded(1000 * floor ** 0.7) },
      { refId: ascensionPill, number: 2 + Math.floor(floor / 15) },
    ],
  };
});

/** First reward of a floor. The client shows its first goods in the list of floors. */
function firstRewardOf(floor: number): Goods[] {
  const found: Goods[] = [{ refId: diamonds, number: 20 }];
  const chests = 1 + Math.floor(floor / 40);
  if (floor % captainEvery === 0) found.unshift({ refId: commonVoucher, number: 1 });
  else if (floor % 3 === 1) found.unshift({ refId: experienceChest, number: chests });
  else if (floor % 3 === 2) found.unshift({ refId: goldChest, number: chests });
  return found;
}

/** Additional reward of a captain's floor, which the player has to claim. */
function prizeOf(floor: number): Goods[] {
  if (floor % captainEvery) return [];
  const isStoreyDone = floor % floorsInStorey === 0;
  return [
    { refId: diamonds, number: isStoreyDone ? 100 : 50 },
    isStoreyDone ? { refId: rareVoucher, number: 1 } : { refId: commonVoucher, number: 2 },
  ];
}

export default {
  climbTowerRef: floors.map(({ refId, ...floor }) => ({
    climbTowerRefId: refId,
    ...floor,
    targetReward: prizeOf(floor.floor),
  })),
  stageRef_18: stages,
} satisfies Tables;
