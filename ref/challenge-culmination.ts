/*
 * Sets up six contested seats in three tiers, each seat held by a guard with a team of heroes
 * until a player takes it. `tiers` yields the weekly rewards and badges, `guards` the seats. The
 * tier number of a guard must equal the `refId` of a reward row, which is the position in `tiers`
 * plus one.
 */
import { Currency, Item } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import type { Tables } from '#app/ref/ref-rows';
import { goods } from './shared/goods';
import { helpText } from './shared/help-text';
import { heroTeam, looksOf } from './shared/hero-team';

const { diamonds } = Currency;
const { rareVoucher, ascensionPill, shardsOf5Stars } = Item;
const gildedFrame = 320002;
/**
 * Badge ids count up from here by tier, 340,901 to 340,903, and both the reward rows and the
 * ornament rows derive them this way.
 */
const firstBadge = 340_901;

/** Weekly reward of each tier of seats. */
const tiers = [
  ['问鼎', '金冠', [goods(diamonds, 1000), goods(shardsOf5Stars, 60), goods(rareVoucher, 5)]],
  ['凌云', '银冠', [goods(diamonds, 600), goods(shardsOf5Stars, 40), goods(rareVoucher, 3)]],
  ['登峰', '青桂冠', [goods(diamonds, 400), goods(shardsOf5Stars, 20), goods(ascensionPill, 100)]],
] as const;

/** The guards of the seats, from the highest, with their teams. */
const guards: [tier: number, title: string, level: number, star: number, pow: number, company: string[]][] = [
  [1, '武圣·关羽', 160, 10, 3_500_000, ['关羽', '张飞', '赵云', '诸葛亮', '黄月英']],
  [2, '飞将·吕布', 135, 8, 2_280_000, ['吕布', '董卓', '貂蝉', '张角', '白起']],
  [2, '弓腰姬·孙尚香', 130, 8, 2_140_000, ['孙尚香', '周泰', '甘宁', '周瑜', '大乔']],
  [3, '洛神·甄宓', 110, 7, 1_720_000, ['甄宓', '典韦', '张辽', '司马懿', '乐进']],
  [3, '霸王·项羽', 105, 6, 1_420_000, ['项羽', '妇好', '虞姬', '姜子牙', '西施']],
  [3, '常胜·赵云', 100, 6, 1_380_000, ['赵云', '张飞', '关羽', '黄月英', '诸葛亮']],
];

/**
 * `tiers` is readonly through `as const`, so the reward is copied into a new array to fit the row
 * type. A seat shows half of its guard's level, rounded, so 135 becomes 68, while the team fights
 * at the full level. `pow` is written by hand and doesn't follow changes of level, star or
 * company.
 */
export default {
  culminationTypeRef: tiers.map(([, , reward], index) => ({
    refId: index + 1,
    reward: [...reward],
    ornamentRefId: firstBadge + index,
  })),

  // Badges of the seats. Players can't wear them because they have no type.
  ornamentRef: tiers.map(([name, icon], index) => ({
    refId: firstBadge + index,
    type: 0,
    name,
    icon,
    desc: '',
  })),

  culminationRef: guards.map(([type, name, level, star, pow, [leader, ...others]], index) => ({
    refId: index + 1,
    type,
    name,
    level: Math.round(level / 2),
    head: looksOf(leader).head,
    avatarFrameRefId: gildedFrame,
    ornamentRefId: looksOf(leader).figure,
    pow,
    enemy: heroTeam([leader, ...others], { level, star }),
  })),

  systemDescRef: [
    helpText(
      NormalInfoType.dianfenghuiwu,
      '巅峰会武',
      '每周一10:00至周日22:00，各服君主会武于雪峰之巅，争夺六个席位。',
      '席位分三等，虚位以待者由镇山守将把守。',
      '无席者可挑战任意席位；已有席位者，只可挑战更高一等。',
      '每次挑战之后，需休整十分钟方可再战。',
      '收鼓之时稳坐席位者，由驿站奉上席位奖励。',
    ),
  ],
} satisfies Tables;
