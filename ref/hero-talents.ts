/*
 * Builds the talents of heroes: skills for three slots with three talents each, the slots of each
 * hero, and the upgrade costs. Which talents a slot offers doesn't depend on the hero, so the same
 * ids are repeated for everyone in hero.ts. `idAt` ties the parts together: it gives the first id
 * of a talent's skill rows, and the slot rows add the level to it.
 */
import { AttributeType } from '#app/enum/fight';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency } from '#app/enum/goods';
import type { Tables } from '#app/ref/ref-rows';
import { heroes } from './hero';
import { numbers } from './shared/curves';
import { talentSkillId } from './shared/gear-skills';
import { item } from './shared/goods';
import { joined, passiveSkill, skillRows } from './shared/skill-rows';
import { fromLevel, itemShop, wareRow, weekly } from './shared/wares';

const { atk, maxHp, def, speed, critRate, damageAdd, damageDel, control, resistControl } = AttributeType;
const { gold, diamonds } = Currency;
/**
 * The level passed to fromLevel for the shop offer, and the item id of the fruit that pays for
 * talents.
 */
const [shopLevel, fruit] = [30, 200_468];
/**
 * Sets the number of skill rows per talent, of filled entries in a slot's talent list, and of cost
 * rows per slot.
 */
const highestLevel = 5;

/** Talent slots: the star that unlocks each, and its talents. */
const sites = [
  {
    star: 6,
    talents: [
      ['勇冠三军', '攻击提高N%', atk, 5],
      ['体魄过人', '生命提高N%', maxHp, 6],
      ['铜筋铁骨', '防御提高N%', def, 8],
    ],
  },
  {
    star: 9,
    talents: [
      ['先发制人', '速度提高N%', speed, 3],
      ['料敌机先', '暴击率提高N%', critRate, 6],
      ['心如磐石', '抗控率提高N%', resistControl, 8],
    ],
  },
  {
    star: 12,
    talents: [
      ['万夫莫敌', '造成的伤害提高N%', damageAdd, 6],
      ['百折不挠', '受到的伤害降低N%', damageDel, 6],
      ['攻心为上', '控制率提高N%', control, 8],
    ],
  },
] as const;

/**
 * Both arguments count from 0. The second talent of the third slot gets 2 * 3 + 1 = 7. The 3 is
 * the number of talents per slot: with a fourth one, its number would be that of the first talent
 * in the next slot.
 */
const idAt = (site: number, talent: number): number => talentSkillId(site * 3 + talent);

/**
 * The index in `talent` is the talent's level: entry 0 is empty, and entry 1 holds the first ids
 * because the loop adds 0 there. Costs are listed under the level being left, so they start at 0,
 * which pays for opening the talent. The first slot opens for 10 fruits and 100,000 gold, and the
 * last step of the third slot takes 10 * 3 * 5 = 150 fruits and 1,500,000 gold.
 */
export default {
  ...joined(
    sites.flatMap(({ talents }, site) =>
      talents.map(([name, text, type, percentage], talent) =>
        skillRows({
          firstId: idAt(site, talent),
          name,
          text,
          percentage,
          skillType: passiveSkill,
          levels: highestLevel,
          raises: type,
        }),
      ),
    ),
  ),

  // Ids of the talents by level: they are the ids of their skills. Level 0 has none.
  monsterTalentSiteRef: heroes.flatMap(({ refId: monsterRefId }) =>
    sites.map(({ star, talents }, site) => ({
      monsterRefId,
      site: site + 1,
      star,
      talent: [
        [],
        ...numbers(0, highestLevel - 1).map(level =>
          talents.map((_talent, talent) => idAt(site, talent) + level),
        ),
      ],
    })),
  ),

  monsterTalentLevelRef: sites.flatMap((_site, at) =>
    numbers(0, highestLevel - 1).map(level => ({
      site: at + 1,
      level,
      consume: [
        { refId: fruit, number: 10 * (at + 1) * (level + 1) },
        { refId: gold, number: 100_000 * (at + 1) * (level + 1) },
      ],
    })),
  ),

  itemRef_2: [
    item(fruit, '悟道果', 5, '食之开悟，可开启与提升武将天赋。', {
      tips: '作用于:武将天赋',
      obtainMethod: [eCARD_FUNCTION_TYPE.mainShop],
    }),
  ],

  shopRef: [wareRow(itemShop, 329, diamonds, ['悟道果', fruit, 10, 100, weekly(20), fromLevel(shopLevel)])],
} satisfies Tables;
