/*
 * Defines the divine weapons and builds their passive skills, their rows and the costs of stars
 * and resets. One entry feeds two tables: `gives` becomes the skill, and the remaining fields
 * become the row in immortalsRef. weaponSkillId connects them, as it gives the first id of the
 * skill rows and the base of the ids that the weapon lists by star. hero-weapon-fragments.ts reads
 * immortalsRef to make fragments and recipes.
 */
import { AttributeType } from '#app/enum/fight';
import { Currency, Item } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import type { Tables } from '#app/ref/ref-rows';
import { numbers } from './shared/curves';
import { weaponSkillId } from './shared/gear-skills';
import { fighter, guard, mage, strategist } from './shared/hero-skills';
import { joined, passiveSkill, skillRows } from './shared/skill-rows';

const { guanYu, luBu, zhaoYun, zhugeLiang, zhangFei } = HeroId;

const { atk, maxHp, speed, critRate, critDamage, damageAdd, damageDel, treatment, mAtkdamage } =
  AttributeType;
/**
 * Five stars mean five skill rows per weapon and four paid steps between them.
 */
const highestStar = 5;

/** Types of weapons: for all heroes, for a single one, or for a class. */
const [forAll, forOne, forClass] = [1, 2, 3];

/**
 * Apart from `gives`, these fields are spread into immortalsRef as they are, so a new field here
 * also ends up in the table.
 */
interface Weapon {
  refId: number;
  name: string;
  /**
   * One of forAll, forOne and forClass. It decides which of the optional fields below has to be
   * set, which the type itself doesn't enforce.
   */
  site: number;
  quality: number;
  desc: string;
  /** The attribute that the weapon raises, with the percentage at the first star. */
  gives: readonly [text: string, type: AttributeType, percentage: number];
  /**
   * The owner, set for forOne weapons.
   */
  monsterRefId?: number;
  /**
   * The class, set for forClass weapons. A forAll weapon has neither of the two.
   */
  job?: number;
}

/**
 * The ids are grouped by site: from 2900001 for single heroes, from 2900011 for everyone, from
 * 2900021 for classes.
 */
const weapons: Weapon[] = [
  {
    refId: 2_900_001,
    name: '青龙偃月刀',
    site: forOne,
    quality: 6,
    monsterRefId: guanYu,
    desc: '专属:关羽',
    gives: ['攻击提高N%', atk, 18],
  },
  {
    refId: 2_900_002,
    name: '方天画戟',
    site: forOne,
    quality: 6,
    monsterRefId: luBu,
    desc: '专属:吕布',
    gives: ['暴击伤害提高N%', critDamage, 40],
  },
  {
    refId: 2_900_003,
    name: '龙胆亮银枪',
    site: forOne,
    quality: 6,
    monsterRefId: zhaoYun,
    desc: '专属:赵云',
    gives: ['造成的伤害提高N%', damageAdd, 14],
  },
  {
    refId: 2_900_004,
    name: '白羽纶扇',
    site: forOne,
    quality: 6,
    monsterRefId: zhugeLiang,
    desc: '专属:诸葛亮',
    gives: ['法术伤害提高N%', mAtkdamage, 18],
  },
  {
    refId: 2_900_005,
    name: '丈八蛇矛',
    site: forOne,
    quality: 6,
    monsterRefId: zhangFei,
    desc: '专属:张飞',
    gives: ['生命提高N%', maxHp, 20],
  },
  {
    refId: 2_900_011,
    name: '青釭剑',
    site: forAll,
    quality: 5,
    desc: '通用:全部武将',
    gives: ['攻击提高N%', atk, 8],
  },
  {
    refId: 2_900_012,
    name: '玄铁重戟',
    site: forAll,
    quality: 5,
    desc: '通用:全部武将',
    gives: ['生命提高N%', maxHp, 10],
  },
  {
    refId: 2_900_013,
    name: '流星短弓',
    site: forAll,
    quality: 4,
    desc: '通用:全部武将',
    gives: ['速度提高N%', speed, 4],
  },
  {
    refId: 2_900_014,
    name: '寒月刀',
    site: forAll,
    quality: 4,
    desc: '通用:全部武将',
    gives: ['暴击率提高N%', critRate, 5],
  },
  {
    refId: 2_900_021,
    name: '镇军宝铠',
    site: forClass,
    quality: 5,
    job: guard,
    desc: '职业:镇卫',
    gives: ['受到的伤害降低N%', damageDel, 8],
  },
  {
    refId: 2_900_022,
    name: '破阵巨斧',
    site: forClass,
    quality: 5,
    job: fighter,
    desc: '职业:猛将',
    gives: ['造成的伤害提高N%', damageAdd, 8],
  },
  {
    refId: 2_900_023,
    name: '七星法剑',
    site: forClass,
    quality: 5,
    job: strategist,
    desc: '职业:谋士',
    gives: ['法术伤害提高N%', mAtkdamage, 10],
  },
  {
    refId: 2_900_024,
    name: '焦尾琴',
    site: forClass,
    quality: 5,
    job: mage,
    desc: '职业:术士',
    gives: ['治疗效果提高N%', treatment, 12],
  },
];

/**
 * Weapon and skill show the same picture, so both icons come from here.
 */
const picture = (name: string): string => `神兵_${name}`;

/**
 * The first entry of `skill` belongs to star 1, as the loop adds 0 to the first id. `starCost` is
 * a list without star numbers, so its order counts: the first entry takes 25 fragments and 10 iron
 * essence, the fourth 100 and 40. A weapon needs 250 fragments and 100 essence for its four steps.
 */
export default {
  ...joined(
    weapons.map(({ refId, name, gives: [text, type, percentage] }) =>
      skillRows({
        firstId: weaponSkillId(refId),
        name,
        icon: picture(name),
        text,
        percentage,
        skillType: passiveSkill,
        levels: highestStar,
        raises: type,
      }),
    ),
  ),

  immortalsRef: weapons.map(({ gives: _gives, ...weapon }) => ({
    ...weapon,
    icon: picture(weapon.name),
    order: weapon.quality,
    skill: numbers(0, highestStar - 1).map(star => weaponSkillId(weapon.refId) + star),
  })),

  immortalsConfigRef: [
    {
      key: 'starCost',
      value: numbers(1, highestStar - 1).map(star => ({
        fragments: 25 * star,
        cost: [{ refId: Item.ironEssence, number: 10 * star }],
      })),
    },
    { key: 'resetCost', value: { refId: Currency.diamonds, number: 50 } },
  ],
} satisfies Tables;
