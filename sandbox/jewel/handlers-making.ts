import { BAG_ITEM_TYPE, ITEM_EFFECT_TYPE } from '#app/enum/goods';
import { CmdPreciousBeadAttributeState } from '#app/generated/enums';
import type { RefRow } from '#app/ref/ref-rows';
import { Aptitude, everyClass } from '#features/jewel/bead-effects';
import type { ItemUses } from '#sandbox/bag/item-uses';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { getRow, rows } from '#sandbox/core/tables';
import type { GoodsKinds } from '#sandbox/economy/goods';
import { type Attribute, type Kind, rate, setting } from './handlers';

type AttributeRow = RefRow<'preciousBeadAttributeRef'>;

const { BEAD_NORMAL, BEAD_NULL } = CmdPreciousBeadAttributeState;
const perfectGrade = 5;

export const goods: GoodsKinds = {
  [BAG_ITEM_TYPE.JEWEL]: {
    create: (player, refId) =>
      createBead(player, refId, rollExtras(player, getRow('preciousBeadRef', refId))),
    count: ({ records }, refId) =>
      records.CmdPreciousBeadVO.all().filter(({ beadRefId, slot }) => beadRefId === refId && !slot).length,
  },
};

/** Opens a pack with a perfect bead whose attributes the player has chosen. */
export const itemUses: ItemUses = {
  [ITEM_EFFECT_TYPE.PERFECT_JEWEL](
    player,
    { effect = [] },
    { itemRewardRefId, customBeadAttributeRefId, useCount },
  ) {
    const [{ number: max, refId }] = effect;
    const kind = getRow('preciousBeadRef', refId);
    const chosen = [...new Set(customBeadAttributeRefId)].map(id => getRow('preciousBeadAttributeRef', id));
    const isRight = chosen.every(attribute => isOnOffer(attribute, kind));
    const isOfPack = getRow('itemRewardRef', itemRewardRefId, 'id').rewardId === refId;
    if (chosen.length !== max || !isRight || !isOfPack || useCount !== 1) refuse('请选择资质');
    const id = createBead(player, refId, chosen);
    return { tlCmdGoods: [{ refId, number: 1, id }] };
  },
};

/**
 * Returns whether a perfect bead can have this attribute. One for all classes must differ from the bead's fixed
 * attribute.
 */
function isOnOffer({ type, attributeOrder, monsterType, attributeType }: AttributeRow, kind: Kind): boolean {
  const fixed = getRow('preciousBeadAttributeRef', kind.fixedAttributeRefId);
  const isPerfect = type === Aptitude.extra && attributeOrder === perfectGrade;
  return isPerfect && (monsterType !== everyClass || attributeType !== fixed.attributeType);
}

// ---- New beads

/** Creates a bead. The client expects the fixed attribute after the extra ones, and empty slots last. */
function createBead({ world, records }: Player, refId: number, extras: readonly AttributeRow[]): number {
  const { fixedAttributeRefId, beadOrder } = getRow('preciousBeadRef', refId);
  const attributes = [...extras, getRow('preciousBeadAttributeRef', fixedAttributeRefId)].map(
    ({ refId: attributeRefId, fixedVal, randomMinVal, randomMaxVal }) => ({
      attributeRefId,
      attributeValue: fixedVal || randomMinVal + world.random.below(randomMaxVal - randomMinVal + 1),
      attributeState: BEAD_NORMAL,
    }),
  );
  const places = setting('extraPlaces')[beadOrder - 1];
  const empty = rows('preciousBeadAttributeRef').where('attributeOrder', 0)?.rows ?? [];
  const left = empty.slice(0, Math.max(places - extras.length, 0)).map(({ refId: attributeRefId }) => ({
    attributeRefId,
    attributeValue: 0,
    attributeState: BEAD_NULL,
  }));
  const bead = records.CmdPreciousBeadVO.put({
    beadRefId: refId,
    beadUniqueId: world.newId(),
    monsterUniqueId: 0,
    slot: 0,
    newInfo: true,
    attribute: [...attributes, ...left],
  });
  bead.excellent = attributes.some(isExcellent);
  rate(bead);
  return bead.beadUniqueId;
}

/** Rolls the extra attributes. At most one slot stays empty. Most attributes are one grade below the bead's order. */
function rollExtras({ world: { random } }: Player, { beadOrder }: Kind): AttributeRow[] {
  const places = setting('extraPlaces')[beadOrder - 1];
  const count = Math.max(places - random.below(2), 1);
  const chosen = new Set<AttributeRow>();
  while (chosen.size < count) {
    const grade = Math.min(Math.max(beadOrder - Number(random.below(10) < 7), 1), perfectGrade);
    const ofGrade = rows('preciousBeadAttributeRef')
      .where('type', Aptitude.extra)
      ?.where('attributeOrder', grade);
    chosen.add(random.pick(ofGrade!.rows));
  }
  return [...chosen];
}

/** Perfect attributes, and those of the third grade or above with more than 90 % of the maximum value. */
function isExcellent({ attributeRefId, attributeValue }: Attribute): boolean {
  const { type, attributeOrder, randomMaxVal } = getRow('preciousBeadAttributeRef', attributeRefId);
  if (type !== Aptitude.extra) return false;
  return attributeOrder === perfectGrade || (attributeOrder > 2 && attributeValue > 0.9 * randomMaxVal);
}
