/*
 * Builds the looks that a player can wear (avatars, frames, figures, titles and chat bubbles),
 * along with title levels and the items and shop wares that belong to titles. look() fills in the
 * defaults of a row and when() supplies its unlock condition. Titles come from one list whose
 * positions give the ids, so the title rows, the level rows and the edict that grants a title
 * agree through titleId. Hero looks are derived from the hero list, one avatar and one figure
 * each.
 */
import { AttributeType } from '#app/enum/fight';
import { eCARD_FUNCTION_TYPE, JumpId } from '#app/enum/function-id';
import { Currency, ITEM_EFFECT_TYPE, ITEM_TYPE, Item } from '#app/enum/goods';
import { ORNAMENT_TYPE } from '#app/enum/ornament';
import type { RefRow, Tables } from '#app/ref/ref-rows';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { heroes } from './hero';
import { numbers } from './shared/curves';
import { item } from './shared/goods';
import { fighter, guard, mage, strategist } from './shared/hero-skills';
import { fromLevel, itemShop, wareRow, weekly } from './shared/wares';

type Look = RefRow<'ornamentRef'>;
/**
 * Taken from the row type without undefined, because obtainMethod is optional there.
 */
type Condition = NonNullable<Look['obtainMethod']>;

const { head: avatar, headFrame: frame, style: figure, title, talk: bubble } = ORNAMENT_TYPE;
const { maxHp, atk, def, speed } = AttributeType;

/**
 * Pays for title levels: a level costs 5 * (level - 1), so level 1 takes none, level 10 takes 45
 * and all ten together take 225.
 */
const { titleStone } = Item;
/** An item that gives a title for some days. */
const edict = 200312;
const arenaShop = 5;
/** Player level that unlocks titles. */
const levelOfTitles = 10;
/**
 * Most of these become the getAwayId of a title. arenaWares is also where the edict is obtained.
 */
const {
  ZHENGZHAN: campaign,
  LEITAIPAIMING: arena,
  LEITAI_SHOP: arenaWares,
  Guildwar: guildWar,
  VIP: privilege,
  ZHAOMU: recruitment,
  SHENGXINGDATING: starHall,
} = eCARD_FUNCTION_TYPE;

/** A look. The icon is also the name of a figure's animated body. Ids of one kind follow the order of the lists. */
function look(
  refId: number,
  type: number,
  name: string,
  icon: string,
  desc: string,
  more: Partial<Look> = {},
): Look {
  // The last four digits give the sort value: 310001 becomes 1 and 311001 becomes 1001, which
  // keeps hero avatars apart from the general ones. more comes last so that it can override a
  // default, as precious: 6 does for 一统山河.
  return { refId, type, name, icon, desc, sort: refId % 10_000, precious: 4, ...more };
}

/** A condition for a look. An avatar and a figure with the same number belong together. */
function when(condition: number, type: string, target: number): { obtainMethod: Condition } {
  // Heroes use their own id as the condition, while the other looks use small numbers grouped by
  // kind: 21 to 24 for frames, 41 to 46 for titles, 51 to 56 for bubbles. Don't reuse a number for
  // an unrelated look.
  return { obtainMethod: { condition, type, target } };
}

/**
 * Goes with each look that isn't owned by everyone from the start.
 */
const shown = { noActiveShow: 1 };
/**
 * The target is player level 1, so no progress is needed.
 */
const ownedByAll = (condition: number) => when(condition, 'level', 1);

/** Bonuses of figures that look like a hero, by class. */
const heroFigureBonuses: Readonly<Record<number, AttributeEffect>> = {
  [guard]: { type: maxHp, addValue: 200 },
  [fighter]: { type: atk, addValue: 200 },
  [strategist]: { type: speed, incValue: 5 },
  [mage]: { type: def, addValue: 200 },
};

/**
 * The position gives the id, so an insertion renumbers the titles after it. The edict grants
 * whichever title is last, so 威震一方 must stay at the end. from becomes getAwayId, and more is
 * spread after it. Entries with days are temporary and get no level rows.
 */
const titles: [name: string, desc: string, from: number, effect: AttributeEffect[], more: Partial<Look>][] = [
  ['初露锋芒', '征战告捷十场', campaign, [{ type: maxHp, incValue: 500 }], when(41, 'stagesWon', 10)],
  ['擂台魁首', '擂台第一名', arena, [{ type: atk, addValue: 200 }], { days: 7 }],
  ['百战不殆', '征战告捷百场', campaign, [{ type: atk, incValue: 120 }], when(43, 'stagesWon', 100)],
  ['求贤若渴', '招募武将五十次', recruitment, [{ type: def, incValue: 60 }], when(44, 'heroesDrawn', 50)],
  ['将星云集', '武将升至十星', starHall, [{ type: atk, addValue: 100 }], when(45, 'bestHeroStar', 10)],
  ['富甲天下', 'VIP6', privilege, [{ type: maxHp, addValue: 300 }], when(46, 'vipLevel', 6)],
  [
    '一统山河',
    '联盟争霸夺冠',
    guildWar,
    [
      { type: atk, addValue: 300 },
      { type: maxHp, addValue: 300 },
    ],
    { days: 7, effectUrl: 'ui://称号/组件_称号_一统山河', precious: 6 },
  ],
  ['威震一方', '以封将敕书受封', arenaWares, [{ type: speed, incValue: 5 }], { days: 7, itemRefId: edict }],
];

/**
 * Index 0 gives 340001, and the last of the eight titles has 340008. growingTitles drops entries
 * inside flatMap, so its indexes are still those of the full list.
 */
const titleId = (index: number): number => 340_001 + index;
/**
 * Effects grow in proportion to the level: 500 maxHp at level 1 becomes 5000 at level 10. A
 * missing incValue or addValue stays undefined instead of turning into NaN.
 */
const highestTitle = 10;

/** Titles with levels. Temporary titles have none. */
const growingTitles = titles.flatMap(([, , , effect, { days }], index) =>
  days ? [] : [{ refId: titleId(index), effect }],
);

/**
 * The goto of titleStone relies on the getAwayRef row with the same JumpId.titles, so keep the two
 * together.
 */
export default {
  ornamentRef: [
    // The avatars of new players.
    look(310001, avatar, '少年君主', '头像_少年', '初入乱世', ownedByAll(1)),
    look(310002, avatar, '巾帼君主', '头像_女君主', '初入乱世', ownedByAll(2)),

    look(320001, frame, '青铜头像框', '头像框_绿色', '初入乱世', ownedByAll(21)),
    look(320002, frame, '鎏金头像框', '头像框_金色', 'VIP3', { ...shown, ...when(22, 'vipLevel', 3) }),
    look(320003, frame, '碧波头像框', '头像框_蓝色', '君主二十级', { ...shown, ...when(23, 'level', 20) }),
    look(320004, frame, '紫霞头像框', '头像框_紫色', '登录三十天', { ...shown, ...when(24, 'daysHere', 30) }),
    look(320005, frame, '赤焰头像框', '头像框_红色', '以礼包码兑换', { ...shown, days: 7 }),

    look(330001, figure, '少年君主', '少年', '初入乱世', ownedByAll(1)),
    look(330004, figure, '巾帼君主', '女君主', '初入乱世', ownedByAll(2)),

    ...titles.map(([name, desc, getAwayId, effect, more], index) =>
      look(titleId(index), title, name, `称号_文字_${name}`, desc, { ...shown, getAwayId, effect, ...more }),
    ),

    look(350001, bubble, '素笺', '素笺.png', '人人皆有', {
      key: 'qipao_mo_ren_qi_pao',
      ...ownedByAll(51),
    }),
    look(350002, bubble, '竹影', '竹影.png', '君主十级', { ...shown, ...when(52, 'level', 10) }),
    look(350003, bubble, '碧波', '碧波.png', '登录七天', { ...shown, ...when(53, 'daysHere', 7) }),
    look(350004, bubble, '紫霞', '紫霞.png', '招募武将百次', { ...shown, ...when(54, 'heroesDrawn', 100) }),
    look(350005, bubble, '赤焰', '赤焰.png', '以礼包码兑换', { ...shown, days: 30 }),
    look(350006, bubble, '鎏金', '鎏金.png', 'VIP5', { ...shown, ...when(56, 'vipLevel', 5) }),

    // Looks of heroes, which unlock with the hero.
    ...heroes.flatMap(({ refId: hero, name, type }, index) => {
      const desc = `获得武将${name}`;
      // Used for both looks, so the avatar and the figure unlock on the same condition. The figure
      // also gets a bonus by class; a hero type without an entry in heroFigureBonuses would put
      // undefined into its effect.
      const own = { ...shown, ...when(hero, 'ownsHero', 1) };
      return [
        look(311001 + index, avatar, name, `头像_${name}`, desc, own),
        look(331001 + index, figure, name, name, desc, { ...own, effect: [heroFigureBonuses[type]] }),
      ];
    }),
  ],

  ornamentLevelRef: growingTitles.flatMap(({ refId, effect }) =>
    numbers(1, highestTitle).map(level => ({
      refId,
      level,
      effect: effect.map(({ type, incValue, addValue }) => ({
        type,
        incValue: incValue && incValue * level,
        addValue: addValue && addValue * level,
      })),
      // Cost of reaching the level.
      consume: [{ refId: titleStone, number: 5 * (level - 1) }],
    })),
  ),

  ornamentTypeRef: [
    { refId: avatar, key: 'avatar', name: '头像' },
    { refId: frame, key: 'avatarFrame', name: '头像框' },
    { refId: figure, key: 'body', name: '君主形象' },
    { refId: title, key: 'title', name: '君主称谓' },
    { refId: bubble, key: 'chatBubble', name: '聊天气泡' },
  ],

  itemRef_2: [
    item(titleStone, '称号石', 4, '提升君主的称号所用。', {
      tips: '作用于:君主称号',
      goto: JumpId.titles,
      obtainMethod: [eCARD_FUNCTION_TYPE.mainShop],
    }),
    item(edict, '封将敕书', 5, '受封“威震一方”，七日之内可佩此称号。', {
      tips: '作用于:君主称号',
      type: ITEM_TYPE.TITLE,
      effectType: ITEM_EFFECT_TYPE.GOOD_REWARD,
      effect: [{ refId: titleId(titles.length - 1), number: 1 }],
      obtainMethod: [arenaWares],
    }),
  ],

  shopRef: [
    wareRow(arenaShop, 111, Currency.arenaCoins, ['封将敕书', edict, 1, 600, weekly(1), fromLevel(20)]),
    wareRow(itemShop, 191, Currency.diamonds, [
      '称号石',
      titleStone,
      5,
      50,
      weekly(20),
      fromLevel(levelOfTitles),
    ]),
  ],

  getAwayRef: [{ id: JumpId.titles, name: '君主称号', jumpClass: eCARD_FUNCTION_TYPE.PlayerChangeName }],
} satisfies Tables;
