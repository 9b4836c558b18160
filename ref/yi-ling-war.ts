/*
 * Builds a campaign of eight chapters, each with nine camps and a city. `stages` works out number,
 * name, leader and strength of each stage once, and both `yiLingRef` (rewards and star conditions)
 * and `stageRef_44` (the battle itself) are made from it, so the two tables agree on ids and
 * power. A stage can earn three stars, thirty per chapter, which is what the chests of
 * `yiLingRewardRef` count. Rewards grow with the number of the stage.
 */
import { enumBattleType } from '#app/enum/battle-type';
import { Currency } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import { eActivityCopyPrice } from '#app/enum/shop';
import type { Tables } from '#app/ref/ref-rows';
import { numbers, rounded } from './shared/curves';
import { goods } from './shared/goods';
import { helpText } from './shared/help-text';
import { ornamentGoods } from './shared/hero-ornament-goods';
import { withLeader } from './shared/hero-team';
import { powerAgainst, troop } from './shared/troops';

const { gold, diamonds } = Currency;
const dragonCharm = 200_021;
const { coin, whetstone, jade, charm, casket } = ornamentGoods;

/**
 * Read by place, counted from 1, and put after the chapter's place name: stage 5 of the first
 * chapter is 江岸弓弩营. The city has its own name and needs no entry.
 */
const camps = ['前营', '左营', '右营', '粮营', '弓弩营', '水寨', '伏兵营', '后营', '中军大营'];
/**
 * Has to stay even: the first leader stands at half this number, place 5, and with an odd number
 * no place would match.
 */
const stagesInChapter = camps.length + 1;

/** The chapters: map, army, leaders, and the city at the end. */
const chapters = [
  { desc: '火烧连营', place: '江岸', city: '秭归城', army: '川军', leaders: ['廖化', '张飞'] },
  { desc: '峡口夜战', place: '峡口', city: '夷道城', army: '南蛮', leaders: ['黄月英', '赵云'] },
  { desc: '八阵迷踪', place: '鱼腹', city: '永安宫', army: '川军', leaders: ['廖化', '诸葛亮'] },
  { desc: '白帝托孤', place: '白帝', city: '白帝城', army: '川军', leaders: ['张飞', '关羽'] },
  { desc: '江上余火', place: '江陵', city: '江陵城', army: '荆州', leaders: ['黄盖', '甘宁'] },
  { desc: '夜渡长江', place: '武昌', city: '武昌城', army: '山越', leaders: ['大乔', '周泰'] },
  { desc: '石阵重开', place: '石亭', city: '皖城', army: '荆州', leaders: ['孙尚香', '周瑜'] },
  { desc: '三国归一', place: '濡须', city: '濡须坞', army: '魏军', leaders: ['张辽', '司马懿'] },
];
/**
 * Fewer pictures than chapters, so they repeat: chapter 5 shows `sheet-1` again.
 */
const sheets = 4;

/**
 * Ids run on without gaps through all chapters, which lets `preStage` be simply the id minus one.
 */
const firstStage = 44_000_001;
const stages = chapters.flatMap((chapter, chapterAt) =>
  numbers(1, stagesInChapter).map(place => {
    // Counts through all chapters: place 5 of the third one is 2 * 10 + 5 = 25.
    const number = chapterAt * stagesInChapter + place;
    const isCity = place === stagesInChapter;
    // Strength rises by 0.95 a stage, and a city loses 12: camp 19 has 158 + 18.05, rounded to
    // 176, while the city at 20 has 158 + 19 - 12 = 165. Only place 5 and the city have a leader;
    // elsewhere `leader` is undefined, which later decides on rewards and troops.
    return {
      ...chapter,
      id: firstStage + number - 1,
      number,
      place,
      chapter: chapterAt + 1,
      name: isCity ? chapter.city : chapter.place + camps[place - 1],
      leader: isCity ? chapter.leaders[1] : place === stagesInChapter / 2 ? chapter.leaders[0] : undefined,
      isCity,
      // The defenders of the previous camp fight first, so those of the city are weaker.
      growth: Math.round(158 + 0.95 * number - (isCity ? 12 : 0)),
    };
  }),
);

/** Conditions for stars: ids of `yiLingConditionRef`. */
const [victory, fallenAtMost, roundsAtMost, lifeLeft] = [1, 2, 3, 4];

/** The three conditions of a stage. The first is a victory; those of the city are easier. */
function conditionsOf({ place, isCity }: (typeof stages)[number]) {
  const fallen = { type: fallenAtMost, number: isCity ? 2 : 1 };
  // In thousandths.
  const life = { type: lifeLeft, number: isCity ? 300 : 500 };
  // A city allows twice as many rounds as a camp.
  const rounds = { type: roundsAtMost, number: isCity ? 10 : 5 };
  // The second condition alternates. Odd places limit the fallen, even ones ask for life left, and
  // so does the city at place 10. Place 4 wants a victory, half of the life and at most 5 rounds;
  // the city a victory, 300 thousandths and at most 10 rounds.
  return [{ type: victory }, place % 2 ? fallen : life, rounds];
}

export default {
  yiLingConfigRef: [
    { key: 'battleNumber', value: 10 },
    { key: 'buyNumber', value: 5 },
  ],

  yiLingChapterRef: chapters.map(({ desc }, index) => ({
    refId: index + 1,
    desc,
    bg: `front/sheet-${(index % sheets) + 1}`,
  })),

  yiLingRef: stages.map(stage => {
    // Stages with a leader add a casket to the first reward, and a city has a dragon charm
    // besides. Stage 10 thus gives both, with 8 + 2 = 10 whetstones, 30 coins and 20 diamonds;
    // later wins give 4 whetstones, 9 coins and 18,000 gold before rounding.
    const { id, number, chapter, name, growth, leader, isCity } = stage;
    return {
      refId: id,
      chapter,
      desc: name,
      power: powerAgainst(growth),
      starCondition: conditionsOf(stage),
      firstReward: [
        ...(leader ? [goods(casket, 1)] : []),
        ...(isCity ? [goods(dragonCharm, 1)] : []),
        goods(whetstone, 8 + Math.floor(number / 4)),
        goods(coin, 20 + number),
        goods(diamonds, 20),
      ],
      afterReward: [
        goods(whetstone, 3 + Math.floor(number / 10)),
        goods(coin, 8 + Math.floor(number / 8)),
        goods(gold, rounded(12_000 + 600 * number)),
      ],
    };
  }),

  stageRef_44: stages.map(({ id, number, place, name, growth, army, leader }) => {
    // The first camp of a chapter gets 0 as `preStage`, the others the stage before them. Without
    // a leader the soldiers fight as they are.
    const soldiers = troop({ army, growth, turn: number });
    return {
      stageRefId: id,
      fightType: enumBattleType.yilingzhizhan,
      preStage: place > 1 ? id - 1 : 0,
      stageName: name,
      pow: powerAgainst(growth),
      scene: 1017,
      enemy: leader ? withLeader(leader, soldiers) : soldiers,
    };
  }),

  yiLingConditionRef: [
    { refId: victory, key: 'Win', desc: '战胜守军' },
    { refId: fallenAtMost, key: 'Dead_Number', desc: '阵亡武将不超过N名' },
    { refId: roundsAtMost, key: 'Round', desc: '在N回合内取胜' },
    { refId: lifeLeft, key: 'Total_Life', desc: '全队剩余生命不低于N成' },
  ],

  yiLingRewardRef: chapters.flatMap((_chapter, index) => [
    { chapter: index + 1, star: 10, reward: [goods(diamonds, 100), goods(whetstone, 30 + 5 * index)] },
    { chapter: index + 1, star: 20, reward: [goods(casket, 1), goods(jade, 10 + 2 * index)] },
    { chapter: index + 1, star: 30, reward: [goods(dragonCharm, 2), goods(charm, 3), goods(diamonds, 200)] },
  ]),

  // All purchases cost the same. The client reads the price of the second one.
  gamePriceRef: [
    {
      refId: eActivityCopyPrice.YILING_WAR * 1000 + 2,
      type: eActivityCopyPrice.YILING_WAR,
      time: 2,
      cost: [goods(diamonds, 50)],
    },
  ],

  systemDescRef: [
    helpText(
      NormalInfoType.yilingzhizhan,
      '夷陵之战',
      '连营十座为一章，逐营攻破，直取敌方主城。攻破一章，方可进入下一章。',
      '每营有三颗星，达成一项条件即得一星，可以重复挑战来补齐。集齐十、二十、三十颗星，可开启星级宝箱。',
      '攻打主城时，最后一营的残兵会先在城下迎战，两战之间不得休整。',
      '三星攻破的营寨可以扫荡。挑战与扫荡都消耗次数，每日恢复，也可用元宝购买。',
    ),
  ],
} satisfies Tables;
