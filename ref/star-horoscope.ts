/*
 * Builds the tables of a star system and of the fights that supply its stones. A star costs star
 * stones and gives the attributes from `effectOf`; the 28 mansions pay the stones out. The
 * position of a mansion in `lodges` joins its rows: stage id, figure id, team, strength and
 * rewards all follow from it. `lodges` and `bodies` are parallel lists, so a name inserted in only
 * one of them shifts the drawings of the mansions behind it.
 */
import { enumBattleType } from '#app/enum/battle-type';
import { AttributeType } from '#app/enum/fight';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency, Item } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import type { Tables } from '#app/ref/ref-rows';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { bossFigure } from './shared/bosses';
import { numbers, rounded } from './shared/curves';
import { goods, item } from './shared/goods';
import { helpText } from './shared/help-text';
import { heroTeam } from './shared/hero-team';

const { gold, diamonds } = Currency;
/**
 * Cost of the stars and reward of the fights at once, so both sides need balancing together. A
 * star costs 30 in the first rank and 140 in the twelfth, 10,200 for all of them.
 */
const starStones = 202400;

// ---- The player's stars: ten make a rank

const { maxHp, atk, def, speed } = AttributeType;
const ranks = 12;
/**
 * Also the factor in a star's `refId`: star 4 of rank 3 is (3 - 1) * 10 + 4 = 24. Another value
 * renumbers the stars after the first rank.
 */
const starsOfRank = 10;

/** Attributes of a rank's first nine stars. The tenth one completes the rank. */
const steps: ((rank: number) => AttributeEffect)[] = [
  rank => ({ type: maxHp, incValue: 100 * rank }),
  rank => ({ type: atk, incValue: 20 * rank }),
  rank => ({ type: def, incValue: 5 * rank }),
];

/**
 * Stars 1 to 8 take turns through `steps`. In rank 3, star 5 has index (5 - 1) % 3 = 1, which is
 * attack, and gives 20 * 3 = 60.
 */
function effectOf(rank: number, star: number): AttributeEffect[] {
  if (star === starsOfRank) {
    return [
      { type: atk, addValue: 100 },
      { type: maxHp, addValue: 100 },
    ];
  }
  // Without this case the ninth star would be one more step of defence, as (9 - 1) % 3 = 2.
  return star === starsOfRank - 1
    ? [{ type: speed, incValue: 10 * rank }]
    : [steps[(star - 1) % steps.length](rank)];
}

// ---- The guardians of the 28 lunar mansions

const lodges =
  '角木蛟 亢金龙 氐土貉 房日兔 心月狐 尾火虎 箕水豹 斗木獬 牛金牛 女土蝠 虚日鼠 危月燕 室火猪 壁水貐 奎木狼 娄金狗 胃土雉 昴日鸡 毕月乌 觜火猴 参水猿 井木犴 鬼金羊 柳土獐 星日马 张月鹿 翼火蛇 轸水蚓'.split(
    ' ',
  );
/** Guardians of the mansions. The following ones in the list complete their teams. */
const guardians =
  '典韦 周泰 张飞 貂蝉 甄宓 赵云 吕布 白起 董卓 司马懿 周瑜 孙尚香 张辽 诸葛亮 项羽 妇好 大乔 关羽'.split(
    ' ',
  );
/**
 * The challenge and both stage tables count from this id, up to 53,000,028, and match only while
 * they share it.
 */
const firstStage = 53_000_001;

/** Figure of each mansion: its beast, or its guardian if there is no drawing of the beast. */
const bodies =
  '青龙 应龙 苍狼 貂蝉 妲己 穷奇 黑豹 獬豸 董卓 司马懿 周瑜 雄鹰 张辽 饕餮 战狼 天狗 凤凰 朱雀 金雕 赤巨猿 巨猿 天狼 甄宓 神鹿 吕布 麒麟 赤蛇王 紫蛇王'.split(
    ' ',
  );
const figureId = (lodge: number): number => 338_001 + lodge;
/** Dragons and monsters have larger drawings and are scaled less. */
const scaleOf = (body: string): number => (/[龙王猿]$/.test(body) ? 1.25 : 1.7);

/**
 * Steps of five through 18 names give five different ones: mansion 0 takes the positions 0, 5, 10,
 * 15 and, after wrapping round, 2. With 20 names the fifth would be the first again.
 */
const companyAt = (lodge: number): string[] =>
  numbers(0, 4).map(follower => guardians[(lodge + 5 * follower) % guardians.length]);

export default {
  itemRef_2: [
    item(starStones, '星辰石', 5, '星辰守卫身上落下的石头，可点亮命星。', {
      obtainMethod: [eCARD_FUNCTION_TYPE.xingchentiaozhan],
    }),
  ],

  starsSystemRef: numbers(1, ranks).flatMap(rank =>
    numbers(1, starsOfRank).map(level => ({
      refId: (rank - 1) * starsOfRank + level,
      rank,
      level,
      cost: [goods(starStones, 20 + 10 * rank)],
      effect: effectOf(rank, level),
    })),
  ),

  starsConfigRef: [
    { key: 'battleTimes', value: 2 },
    { key: 'recruitInterval', value: 60 },
  ],

  starsChallengeRef: lodges.map((_name, lodge) => ({ refId: lodge + 1, stageRefId: firstStage + lodge })),

  // Battles read their stages from this table, not from the guardians' own.
  stageRef_13: lodges.map((stageName, lodge) => ({
    stageRefId: firstStage + lodge,
    fightType: enumBattleType.xingchentiaozhan,
    stageName,
    scene: 107,
  })),

  stageRef_53: lodges.map((stageName, lodge) => {
    const names = companyAt(lodge);
    // Reward of a repeated win, from 30 to 192 stones. The first win pays twice as much.
    const stones = 30 + 6 * lodge;
    return {
      stageRefId: firstStage + lodge,
      fightType: enumBattleType.xingchentiaozhan,
      stageName,
      enemy: heroTeam(names, { level: 90 + 5 * lodge, star: 6 + Math.floor(lodge / 4) }),
      modelId: figureId(lodge),
      scale: { scale: scaleOf(bodies[lodge]) },
      firstReward: [
        goods(starStones, 2 * stones),
        goods(diamonds, 100 + 10 * lodge),
        goods(Item.ascensionPill, 20 + 4 * lodge),
        goods(gold, rounded(100_000 + 20_000 * lodge)),
      ],
      reward: [goods(starStones, stones), goods(gold, rounded(40_000 + 8000 * lodge))],
    };
  }),

  ornamentRef: lodges.map((name, lodge) =>
    bossFigure({ figure: figureId(lodge), name, body: bodies[lodge] }),
  ),

  systemDescRef: [
    helpText(
      NormalInfoType.xingchentiaozhan,
      '星辰',
      '以星辰石点亮命星，全军皆受其益；十星为一重，每满一重，全军攻击与生命再增。',
      '星辰石得自星辰守卫：三位君主结为一队，共布一阵，同伐二十八宿。',
      '全队五将出战，另有一位援军，每人至多派出两名武将。全员准备之后，由队长开战。',
      '每日可挑战或扫荡两次；首次击败守卫，另有首通奖励。',
    ),
  ],
} satisfies Tables;
