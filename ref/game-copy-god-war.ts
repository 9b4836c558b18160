/*
 * Builds the seats' rows, their battles and the accompanying texts from two lists. A guardian's
 * position gives both its `godwarRef` id and its stage id, which keeps the two tables joined
 * without a lookup. The tier number in a guardian's tuple is the `refId` of a `godwarTypeRef` row,
 * that is, the tier's position plus one. Reordering either list therefore renumbers rows that
 * other rows point to.
 */
import { enumBattleType } from '#app/enum/battle-type';
import { AttributeType } from '#app/enum/fight';
import { Currency } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import type { Tables } from '#app/ref/ref-rows';
import { rounded } from './shared/curves';
import { helpText } from './shared/help-text';
import { heroTeam as companyOf, heroNamed, looksOf } from './shared/hero-team';

const { gold, arenaCoins } = Currency;
const gildedFrame = 320002;
/**
 * Six guardians take the ids 31_000_001 to 31_000_006, in list order.
 */
const firstStage = 31_000_001;

const hall = 102;

/** Required rank in the arena, and the HP and attack per evolution. */
const tiers = [
  { arenaRank: 10, life: 500, attack: 300 },
  { arenaRank: 30, life: 400, attack: 250 },
  { arenaRank: 100, life: 300, attack: 200 },
];

/** Guardians of the seats, from the highest, with their teams. */
const guardians: [tier: number, title: string, level: number, star: number, heroes: string[]][] = [
  [1, '霸王·项羽', 200, 13, ['项羽', '妇好', '虞姬', '姜子牙', '西施']],
  [2, '飞将·吕布', 180, 11, ['吕布', '董卓', '貂蝉', '张角', '白起']],
  [2, '国色·貂蝉', 175, 11, ['貂蝉', '典韦', '张辽', '司马懿', '甄宓']],
  [3, '恶来·典韦', 150, 9, ['典韦', '张辽', '甄宓', '司马懿', '乐进']],
  [3, '都督·周瑜', 140, 9, ['周瑜', '周泰', '孙尚香', '大乔', '甘宁']],
  [3, '洛神·甄宓', 130, 8, ['甄宓', '张飞', '赵云', '诸葛亮', '黄月英']],
];

/**
 * The first hero of a team is its leader and supplies the seat's looks: `icon` takes the hero's
 * `refId`, while `bodyRefId` takes the name itself. The seat's `level` is half the team's, rounded
 * (175 becomes 88), but the stage uses the full 175. Dividing by the tier pays more for higher
 * seats: gold is 120,000, 60,000 or 40,000 before `rounded`.
 */
export default {
  godwarTypeRef: tiers.map(({ arenaRank, life, attack }, index) => ({
    refId: index + 1,
    arenaRank,
    buff: [
      { type: AttributeType.maxHp, incValue: 0, addValue: life },
      { type: AttributeType.atk, incValue: 0, addValue: attack },
    ],
  })),

  godwarRef: guardians.map(([type, name, level, , [leader]], index) => ({
    refId: index + 1,
    type,
    name,
    level: Math.round(level / 2),
    head: looksOf(leader).head,
    avatarFrameRefId: gildedFrame,
    stageRefId: firstStage + index,
    icon: heroNamed(leader).refId,
    bodyRefId: leader,
  })),

  stageRef_31: guardians.map(([type, stageName, level, star, company], index) => ({
    stageRefId: firstStage + index,
    fightType: enumBattleType.wargod,
    stageName,
    scene: hall,
    enemy: companyOf(company, { level, star }),
    reward: [
      { refId: gold, number: rounded(120_000 / type) },
      { refId: arenaCoins, number: rounded(150 / type) },
    ],
  })),

  // In seconds.
  godwarConfigRef: [{ key: 'challengePause', value: 600 }],

  mLRef: [{ key: 'GODWAR_ARENA_RANK', name: '擂台排名未达要求，先去擂台扬名吧' }],

  systemDescRef: [
    helpText(
      NormalInfoType.ZHAN_SHEN_DIAN,
      '战神殿',
      '殿中六座神位，分封雄霸天下、傲视群雄、常胜将军三等称谓，能者居之。',
      '擂台排名达到要求，方可挑战相应神位；已有称谓者，不可挑战低级称谓。',
      '挑战前可选进化次数：守位者随之变强，得胜者亦以同样的进化登临神位，更难被人取代。',
      '每次挑战之后，需稍候片刻方可再战。',
    ),
  ],
} satisfies Tables;
