/*
 * Derives fragments and forging recipes from the weapons in hero-weapons.ts, so a new weapon gets
 * both without a change here. Items and recipes find each other through the same offset,
 * `toFragments`, added to the weapon's id.
 */
import { eCARD_FUNCTION_TYPE, JumpId } from '#app/enum/function-id';
import { Item } from '#app/enum/goods';
import { toFragments } from '#app/game/hero/weapons/weapon-rules';
import type { Tables } from '#app/ref/ref-rows';
import weapons from './hero-weapons';
import { item } from './shared/goods';

/** `type` of recipes for divine weapons. */
const weaponType = 8;

/**
 * The description spells out fifty fragments in words, so it has to change along with the 50 in
 * the recipe.
 */
export default {
  itemRef_2: [
    item(Item.ironEssence, '玄铁之精', 5, '锻造神兵所用。', {
      tips: '作用于:神兵锻造',
      key: 'item_xuan_tie_zhi_jing',
      obtainMethod: [eCARD_FUNCTION_TYPE.SHENMISHANGDIAN, JumpId.weaponShop],
    }),
  ],

  itemRef_30: weapons.immortalsRef.map(({ refId, name, quality }) => ({
    ...item(refId + toFragments, `${name}碎片`, quality, `集齐五十片，可锻造${name}。`),
    obtainMethod: [JumpId.weaponShop],
  })),

  composeRef: weapons.immortalsRef.map(({ refId }) => ({
    refId,
    type: weaponType,
    consumeGoods: [
      { refId: refId + toFragments, number: 50 },
      { refId: Item.ironEssence, number: 20 },
    ],
    targetGoods: [{ refId }],
    showGoods: refId,
  })),
} satisfies Tables;
