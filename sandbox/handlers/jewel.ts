import { BAG_ITEM_TYPE, ITEM_EFFECT_TYPE } from '#app/enum/goods';
import { CmdPreciousBeadAttributeState } from '#app/generated/enums';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { Aptitude, everyClass } from '#features/jewel/bead-effects';
import { beadsForOne, groupsToCompound } from '#features/jewel/bead-groups';
import type { Messages } from '#framework/proto/messages';
import { playerState } from '../feature-state';
import type { GoodsKinds } from '../goods';
import { summed } from '../heroes';
import type { Player } from '../player';
import { refuse } from '../refusal';
import { handlers, type ItemUses } from '../rules';
import { findRow, getRow, rows } from '../tables';

export type Bead = Messages['CmdPreciousBeadVO'];
export type Attribute = Bead['attribute'][number];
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

/** What the player chose last when he took many apart. */
const resolving = playerState('beadResolving', () => ({
  beadType: [1, 2, 3, 4],
  orderType: [1, 2],
  saveExcellent: true,
}));

export default handlers({
  CmdPreciousBeadLockReqMsg({ records }, { beadUniqueId, lockType }) {
    records.CmdPreciousBeadVO.get(beadUniqueId).lock = lockType === 1;
  },

  CmdPreciousBeadResolveReqMsg: (player, { beadUniqueId }) => ({
    reward: player.gain(resolve(player, [player.records.CmdPreciousBeadVO.get(beadUniqueId)])),
  }),

  CmdPreciousBeadOneKeyResolveInfoReqMsg: player => ({ ...resolving(player) }),

  CmdPreciousBeadOneKeyResolveReqMsg(player, choice) {
    const { beadType, orderType, saveExcellent } = choice;
    Object.assign(resolving(player), { beadType, orderType, saveExcellent });
    const beads = spare(player).filter(bead => {
      const { type, beadOrder } = kindOf(bead);
      return beadType.includes(type) && orderType.includes(beadOrder) && !(saveExcellent && bead.excellent);
    });
    if (!beads.length) refuse('没有可分解的宝珠');
    return { reward: player.gain(resolve(player, beads)) };
  },

  /** Three of one order make one of the next. The first says of which type. */
  CmdPreciousBeadCompoundReqMsg(player, { beadUniqueIds }) {
    const beads = [...new Set(beadUniqueIds)].map(id => player.records.CmdPreciousBeadVO.get(id));
    if (beads.length !== beadsForOne) refuse('未选择三个合成宝珠');
    if (!beads.every(isSpare)) refuse('宝珠已锁定或已使用');
    if (new Set(beads.map(bead => kindOf(bead).beadOrder)).size > 1) refuse('请选择同阶宝珠');
    return { reward: player.gain({ refId: compound(player, beads), number: 1 }) };
  },

  /** What has just been made is kept. */
  CmdPreciousBeadOneKeyCompoundReqMsg(player) {
    const groups = groupsToCompound(player.records.CmdPreciousBeadVO.all(), kindOf);
    const made = groups.map(beads => compound(player, beads));
    if (!made.length) refuse('宝珠数量不足');
    return { reward: player.gain(made.map(refId => ({ refId, number: 1 }))) };
  },
});

/** A pack with a perfect bead, for which the player has chosen attributes. */
export const itemUses: ItemUses = {
  [ITEM_EFFECT_TYPE.PERFECT_JEWEL](
    player,
    { effect = [] },
    { itemRewardRefId, customBeadAttributeRefId, useCount },
  ) {
    const [{ number: most, refId }] = effect;
    const kind = getRow('preciousBeadRef', refId);
    const chosen = [...new Set(customBeadAttributeRefId)].map(id => getRow('preciousBeadAttributeRef', id));
    const isRight = chosen.every(attribute => isOnOffer(attribute, kind));
    const isOfPack = getRow('itemRewardRef', itemRewardRefId, 'id').rewardId === refId;
    if (chosen.length !== most || !isRight || !isOfPack || useCount !== 1) refuse('请选择资质');
    const id = createBead(player, refId, chosen);
    return { tlCmdGoods: [{ refId, number: 1, id }] };
  },
};

/** What all heroes gain from must not be what the bead gives already. */
function isOnOffer({ type, attributeOrder, monsterType, attributeType }: AttributeRow, kind: Kind): boolean {
  const fixed = getRow('preciousBeadAttributeRef', kind.fixedAttributeRefId);
  const isPerfect = type === Aptitude.extra && attributeOrder === perfectGrade;
  return isPerfect && (monsterType !== everyClass || attributeType !== fixed.attributeType);
}

// ---- Beads in the bag

type Kind = RefRow<'preciousBeadRef'>;

export function kindOf({ beadRefId }: Bead): Kind {
  return getRow('preciousBeadRef', beadRefId);
}

/** Whether it may be used up: nobody has it, it has not been enhanced, and the player has not locked it. */
export function isSpare(bead: Bead): boolean {
  return !bead.slot && !bead.lock && !kindOf(bead).enhanceStage;
}

function spare({ records }: Player): Bead[] {
  return records.CmdPreciousBeadVO.all().filter(isSpare);
}

/** Uses beads up for a better one, and gives its kind. */
function compound(player: Player, beads: readonly Bead[]): number {
  const { compoundNextRefId, compoundCost } = kindOf(beads[0]);
  if (!compoundNextRefId) return refuse('该宝珠无法合成');
  player.pay(compoundCost);
  for (const { beadUniqueId } of beads) player.records.CmdPreciousBeadVO.delete(beadUniqueId);
  return compoundNextRefId;
}

/** Takes beads apart. The powder that enhancing them has cost comes back. */
function resolve(player: Player, beads: readonly Bead[]): Goods[] {
  return summed(
    beads.flatMap(bead => {
      if (bead.slot) refuse('该宝珠已被使用');
      if (bead.lock) refuse('该宝珠已锁定');
      player.records.CmdPreciousBeadVO.delete(bead.beadUniqueId);
      const { beadOrder, type, enhanceStage } = kindOf(bead);
      const stages = rows('preciousBeadRef').where('beadOrder', beadOrder)?.where('type', type)?.rows ?? [];
      const paid = stages.filter(stage => stage.enhanceStage < enhanceStage);
      return [...setting('resolveReward')[beadOrder - 1], ...paid.flatMap(({ itemCost }) => itemCost)];
    }),
  );
}

// ---- New beads

/** Its fixed attribute stands behind the others, and the places that are left stay empty. */
function createBead({ world, records }: Player, refId: number, extras: readonly AttributeRow[]): number {
  const { fixedAttributeRefId, beadOrder } = getRow('preciousBeadRef', refId);
  const attributes = [...extras, getRow('preciousBeadAttributeRef', fixedAttributeRefId)].map(
    ({ refId: attributeRefId, fixedVal, randomMinVal, randomMaxVal }) => ({
      attributeRefId,
      attributeValue: fixedVal || randomMinVal + world.random.below(randomMaxVal - randomMinVal + 1),
      attributeState: BEAD_NORMAL,
    }),
  );
  const places: number = setting('extraPlaces')[beadOrder - 1];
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

/** All but one of its places are filled, or all of them. An attribute is of the bead's grade, or of the one before. */
function rollExtras({ world: { random } }: Player, { beadOrder }: Kind): AttributeRow[] {
  const places: number = setting('extraPlaces')[beadOrder - 1];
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

/** Those of the third grade and above that have come out almost as high as they can. */
function isExcellent({ attributeRefId, attributeValue }: Attribute): boolean {
  const { type, attributeOrder, randomMaxVal } = getRow('preciousBeadAttributeRef', attributeRefId);
  if (type !== Aptitude.extra) return false;
  return attributeOrder === perfectGrade || (attributeOrder > 2 && attributeValue > 0.9 * randomMaxVal);
}

/** Works out its rating: what its attributes would add to the power of a hero who gains from all of them. */
export function rate(bead: Bead): void {
  const powers = bead.attribute.map(({ attributeRefId, attributeValue }) => {
    const { attributeType } = getRow('preciousBeadAttributeRef', attributeRefId);
    return attributeValue * (findRow('attributeRef', attributeType)?.fightPowerAdd ?? 0);
  });
  bead.score = Math.round(powers.reduce((sum, power) => sum + power, 0));
}

export function setting(key: string): RefRow<'preciousBeadConfigRef'>['value'] {
  return getRow('preciousBeadConfigRef', key, 'key').value;
}
