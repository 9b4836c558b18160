/*
 * Describes the six beauties and builds their tables: how each is won, what she says, and the
 * settings and help texts of the feature. The export derives the rows from `beauties`. `talkId`
 * numbers the lines for both `maidRef` and `maidTalkRef`, so the ids listed with a beauty lead to
 * her sentences. The conditions form a chain in which each beauty after the first can be won by
 * gifts to the one before her.
 */
import { Currency } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import type { RefRow, Tables } from '#app/ref/ref-rows';
import { goods } from './shared/goods';
import { helpText } from './shared/help-text';
import { combs, flowers, pendants, scores } from './shared/wife-goods';

const { diamonds } = Currency;

/**
 * Names and ids are paired by position. The same ids are the keys of the skills in
 * `wife-skills.ts`, so a new beauty needs an entry there as well.
 */
const [xiaoQiao, wenJi, lianShi, zhaoJun, feiYan, yunLu] = [
  1600001, 1600002, 1600003, 1600004, 1600005, 1600006,
];

type Condition = RefRow<'maidRef'>['openCondition'][number];

/** Condition: another beauty has reached this grade through gifts. */
const afterGifts = (subType: number, target: number): Condition => ({ type: 'maidGrade', subType, target });
/**
 * Names no beauty, unlike a condition made by `afterGifts`.
 */
const byEvent: Condition = { type: 'activity', target: 1 };

interface Beauty {
  /**
   * The last three digits have to differ between beauties, as `talkId` drops the rest.
   */
  refId: number;
  /**
   * Also part of the icon paths and the value of `bone`, so a new name needs resources to match.
   */
  name: string;
  /**
   * Goes into the table as `order`.
   */
  quality: number;
  desc: string;
  /** The player has to meet one of these conditions. Without any, she is available from the beginning. */
  comes: Condition[];
  /**
   * A line's id comes from its position, so a line inserted in the middle renumbers those after
   * it. From the 101st line on, the ids would run into those of the next beauty.
   */
  says: string[];
}

const beauties: Beauty[] = [
  {
    refId: xiaoQiao,
    name: '小乔',
    quality: 5,
    desc: '铜雀春深，曲有误周郎顾。',
    comes: [],
    says: [
      '今日的曲子，可入得君耳？',
      '姐姐说，江东的桃花又开了。',
      '案牍劳形，且歇一歇，听我弹完这一曲。',
      '若有一日天下太平，想去看看洛阳的牡丹。',
    ],
  },
  {
    refId: wenJi,
    name: '蔡文姬',
    quality: 5,
    desc: '胡笳十八拍，声声念故园。',
    comes: [afterGifts(xiaoQiao, 10)],
    says: [
      '父亲的藏书，我还记得四百余篇。',
      '塞外的月亮，比这里的冷些。',
      '弦断了可以再续，人散了却难再聚。',
      '将军归来便好，胜负不必说与我听。',
    ],
  },
  {
    refId: lianShi,
    name: '步练师',
    quality: 4,
    desc: '性不妒忌，多所推进。',
    comes: [afterGifts(wenJi, 10)],
    says: ['这杆枪擦得可亮？明日随你出征。', '姐妹们都好，你不必挂心。', '校场上练了一早，倒有些饿了。'],
  },
  {
    refId: zhaoJun,
    name: '王昭君',
    quality: 5,
    desc: '一曲琵琶出塞，雁落平沙。',
    comes: [afterGifts(lianShi, 20)],
    says: ['北地苦寒，这件斗篷你披着。', '琵琶声里，可听得见大雁？', '和亲也罢，出征也罢，但求百姓安宁。'],
  },
  {
    refId: feiYan,
    name: '赵飞燕',
    quality: 5,
    desc: '身轻若燕，可作掌上舞。',
    comes: [byEvent, afterGifts(zhaoJun, 20)],
    says: ['风再大些，我便要随风去了。', '这支新舞，只跳给你一人看。', '扇上的梅花，是昨夜才画的。'],
  },
  {
    refId: yunLu,
    name: '马云禄',
    quality: 6,
    desc: '西凉将门之女，白马银枪。',
    comes: [byEvent, afterGifts(feiYan, 30)],
    says: ['兄长教的枪法，可不外传。', '西凉的马，比你的诗跑得快！', '敢与我比试一场么？'],
  },
];

/** Id of a line: the last digits of the beauty's id, then the line's number. */
const talkId = (refId: number, line: number) => (refId % 1000) * 100 + line + 1;

/**
 * The second beauty, 1600002, has 2 * 100 + 0 + 1 = 201 as her first line, and her four lines give
 * the `talk` value `201,202,203,204`.
 */
export default {
  maidRef: beauties.map(({ refId, name, quality, desc, comes, says }) => ({
    refId,
    name,
    icon: `美人_头像_${name}`,
    txicon: `美人_头像_${name}`,
    bone: name,
    talk: says.map((_, line) => talkId(refId, line)).join(),
    desc,
    order: quality,
    openCondition: comes,
  })),

  maidTalkRef: beauties.flatMap(({ refId, says }) =>
    says.map((content, line) => ({ id: talkId(refId, line), content })),
  ),

  maidTeamRef: [
    { refId: 1, name: '琴瑟' },
    { refId: 2, name: '比翼' },
    { refId: 3, name: '同心' },
  ],

  maidConfigRef: [
    { key: 'resetConsume', value: [goods(diamonds, 200)] },
    { key: 'resetRatio', value: 800 },
    { key: 'maidTeamNumber', value: { 2: 10, 3: 20, 4: 30, 5: 40 } },
    { key: 'firstGift', value: [goods(flowers, 40), goods(combs, 5), goods(pendants, 5), goods(scores, 10)] },
    { key: 'repeatGift', value: [goods(pendants, 50)] },
  ],

  systemDescRef: [
    helpText(
      NormalInfoType.GIRL,
      '凝香阁',
      '美人入阁后，全体武将获得属性加成；每位美人的加成彼此累计。',
      '幽会提升等级，赏赐提升品阶，宠幸提升星级，三者皆增属性；技能提升美人在战斗中的威力。',
      '赏赐达到次数后，会有新的美人慕名而来；部分美人亦可在美人活动中结识。',
      '在武将布阵中可选一位美人随军，每隔数回合施展技能。',
      '君主达到80级后，可花费元宝重置美人，返还所耗之物。',
    ),
    helpText(
      NormalInfoType.tongxinceshuoming,
      '同心策',
      '每组同心策由一位主美人与一至四位副美人组成，副美人的幽会等级须达到要求。',
      '主美人上阵时，副美人随行，众人合力施展更强的技能。',
      '每位美人只能加入一组同心策，加入新的组合后会离开原来的组合。',
    ),
  ],
} satisfies Tables;
