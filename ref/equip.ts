/*
 * Generates the equipment pieces and the ways to turn one into another: composing, adding stars
 * and recasting. Three lists of pieces come from piece(), which derives worth, price and bonuses
 * from quality and star. Recipes, star upgrades and recasts don't look pieces up but compute their
 * ids again, so the id formulas and the lists must change together.
 */
import { AttributeType } from '#app/enum/fight';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency } from '#app/enum/goods';
import type { RefRow, Tables } from '#app/ref/ref-rows';
import type { EquipmentAttributes } from '#app/ref/rows/equip';
import { numbers } from './shared/curves';
import { smithyGoods } from './shared/equip-goods';
import { item } from './shared/goods';

const { gold } = Currency;
const { tempering, recasting } = smithyGoods;

/**
 * Gives a row all attribute columns, so that a piece names just the ones it raises.
 */
const noAttributes: EquipmentAttributes = {
  hp: 0,
  atk: 0,
  crit: 0,
  pAtkdamage: 0,
  def: 0,
  mAtkdamage: 0,
  pImmunity: 0,
  hit: 0,
  critDamage: 0,
  mImmunity: 0,
  control: 0,
  resistControl: 0,
  treatment: 0,
  beTreated: 0,
  speed: 0,
};

/** The slots of a hero: name, description, attributes of the piece, and the attribute that the slot's bonus raises. */
const places: [name: string, desc: string, gives: Partial<EquipmentAttributes>, raises: AttributeType][] = [
  ['剑', '锋刃在手，三军辟易。', { atk: 60 }, AttributeType.atk],
  ['印', '将印在身，号令如山。', { hp: 400 }, AttributeType.maxHp],
  ['甲', '披坚执锐，刀箭难伤。', { def: 30 }, AttributeType.def],
  ['镯', '腕上生风，进退自如。', { hp: 200, speed: 2 }, AttributeType.speed],
];

/** Names by quality, from white to red. */
const kinds = ['布衣', '精铁', '玄铁', '破军', '龙鳞', '天命'];
/**
 * Quality counts from 1, so red is 6 and its name is at index red - 1.
 */
const red = kinds.length;
/**
 * Reached by suit pieces alone; red pieces outside a suit stop at four stars.
 */
const highestStar = 5;

/** Suits of red pieces with all stars. Pieces become part of the first one when they get their last star. */
const suits = [
  ['苍龙', '攻击', AttributeType.atk, '速度', AttributeType.speed],
  ['白虎', '生命', AttributeType.maxHp, '防御', AttributeType.def],
  ['朱雀', '防御', AttributeType.def, '攻击', AttributeType.atk],
] as const;

interface Piece {
  refId: number;
  kind: string;
  /** Slot, from 0. */
  place: number;
  /**
   * From 1 to 6, the position in kinds plus one.
   */
  quality: number;
  /**
   * 0 up to quality 3, 1 for qualities 4 and 5, and 1 to 5 for red.
   */
  star: number;
  /**
   * Matches refId in equipmentSuitRef, which counts from 1. A piece without a suit gets 0.
   */
  suitRefId?: number;
}

/** A row of `equipmentRef`. */
function piece({ refId, kind, place, quality, star, suitRefId = 0 }: Piece): RefRow<'equipmentRef'> {
  const [name, desc, gives, raises] = places[place];
  // Quality counts squared, and a red piece gains 9 for each star after the first: 36 with one
  // star, 72 with five. The score and the attributes both scale with this number.
  const worth = quality ** 2 + Math.max(star - 1, 0) * 9 * Number(quality === red);
  // A red sword with one star gets 60 * 36 = 2160 atk.
  const given = Object.entries(gives).map(([column, value]) => [column, value * worth]);
  // The slot's bonus, used from quality 4 on: 200 there with one star, 600 for red with one star,
  // 1000 with five.
  const share = (quality - 3) * 200 + Math.max(star - 1, 0) * 100;
  // The order of the last two spreads matters: the zeros come first and the piece's own attributes
  // replace them.
  return {
    refId,
    name: kind + name,
    icon: `装备_${kind}${name}`,
    tips: '作用于:武将装备',
    desc,
    type: place + 1,
    order: quality,
    precious: quality,
    star,
    score: 100 * worth,
    suitRefId,
    sale: [{ refId: gold, number: 500 * quality ** 3 }],
    placeEffect: quality > 3 ? [{ type: raises, addValue: share }] : undefined,
    ...noAttributes,
    ...Object.fromEntries(given),
  };
}

/**
 * Indexes into places; a new slot must be added to both.
 */
const everyPlace = [0, 1, 2, 3];
/**
 * Star 1 gives 600601 to 600604, the same ids that common gives its red pieces. That is how the
 * first star upgrade finds its source.
 */
const redPiece = (star: number, place: number) => 600_601 + (star - 1) * 10 + place;
/**
 * Starts at 600701, above the last red id, 600634. Steps of ten leave room for the slots of a
 * suit.
 */
const suitPiece = (suit: number, place: number) => 600_701 + suit * 10 + place;

/**
 * Qualities lie 100 ids apart, which lets recipes find the ingredient at refId - 100.
 */
const common = kinds.flatMap((kind, index) =>
  everyPlace.map(place =>
    // Equipment up to blue has no stars.
    piece({
      refId: 600_101 + index * 100 + place,
      kind,
      place,
      quality: index + 1,
      star: Math.min(Math.max(index - 2, 0), 1),
    }),
  ),
);

/**
 * Stars 2 to 4. The first star is in common, the fifth in ofSuits.
 */
const withStars = numbers(2, highestStar - 1).flatMap(star =>
  everyPlace.map(place =>
    piece({ refId: redPiece(star, place), kind: kinds[red - 1], place, quality: red, star }),
  ),
);

const ofSuits = suits.flatMap(([kind], suit) =>
  everyPlace.map(place =>
    piece({
      refId: suitPiece(suit, place),
      kind,
      place,
      quality: red,
      star: highestStar,
      suitRefId: suit + 1,
    }),
  ),
);

/** Three pieces of a quality make one of the next. */
const recipes = common
  .filter(({ precious = 0 }) => precious > 1)
  .map(({ refId, precious = 0 }) => ({
    refId,
    type: 2,
    consumeGoods: [
      { refId: refId - 100, number: 3 },
      { refId: gold, number: 2000 * precious ** 3 },
    ],
    targetGoods: [{ refId }],
    showGoods: refId,
  }));

/**
 * A star upgrade keeps the slot: 600631 has four stars and becomes 600701, a piece of the first
 * suit. Recasting offers the same slot of the other suits, so 600701 can become 600711 or 600721.
 * The suit texts repeat the effect values by hand, 600 beside 6%, and have to be changed with
 * them.
 */
export default {
  equipmentRef: [...common, ...withStars, ...ofSuits],

  equipmentSuitRef: suits.map(([name, first, firstType, second, secondType], index) => ({
    refId: index + 1,
    name: `${name}套装`,
    desc2: `${first}提升6%`,
    desc3: `${second}提升8%`,
    desc4: `${first}再提升12%`,
    effect2: [{ type: firstType, addValue: 600 }],
    effect3: [{ type: secondType, addValue: 800 }],
    effect4: [{ type: firstType, addValue: 1200 }],
  })),

  composeRef: recipes,

  equipmentGradeRef: numbers(1, highestStar - 1).flatMap(star =>
    everyPlace.map(place => ({
      refId: redPiece(star, place),
      cost: [
        { refId: tempering, number: 20 * star },
        { refId: gold, number: 200_000 * star },
      ],
      targetRefId: star + 1 < highestStar ? redPiece(star + 1, place) : suitPiece(0, place),
    })),
  ),

  equipmentRecastRef: suits.flatMap((_suit, own) =>
    everyPlace.map(place => ({
      refId: suitPiece(own, place),
      cost: [
        { refId: recasting, number: 10 },
        { refId: gold, number: 500_000 },
      ],
      targetRefIds: suits
        .map((_other, suit) => suit)
        .filter(suit => suit !== own)
        .map(suit => suitPiece(suit, place)),
    })),
  ),

  itemRef_2: [
    item(tempering, '淬火石', 5, '红色装备进阶所用。', {
      tips: '作用于:装备进阶',
      obtainMethod: [eCARD_FUNCTION_TYPE.SHENMISHANGDIAN],
    }),
    item(recasting, '重铸图谱', 6, '可将满星装备重铸为他套。', {
      tips: '作用于:装备重铸',
      obtainMethod: [eCARD_FUNCTION_TYPE.SHENMISHANGDIAN],
    }),
  ],
} satisfies Tables;
