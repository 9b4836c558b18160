import type { CmdPreciousBeadVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { mergeGoods } from '#app/utils/merge-goods';
import { beadsForOne, groupsToCompound } from '#features/jewel/bead-groups';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { findRow, getRow, rows, settingsOf } from '#sandbox/core/tables';

export const setting = settingsOf('preciousBeadConfigRef');

export type Bead = CmdPreciousBeadVO;
export type Attribute = Bead['attribute'][number];
export type Kind = RefRow<'preciousBeadRef'>;

/** The player's last filter for dismantling many beads at once. */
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

  /** Merges three beads of one order into one of the next. The first bead determines its type. */
  CmdPreciousBeadCompoundReqMsg(player, { beadUniqueIds }) {
    const beads = [...new Set(beadUniqueIds)].map(id => player.records.CmdPreciousBeadVO.get(id));
    if (beads.length !== beadsForOne) refuse('未选择三个合成宝珠');
    if (!beads.every(isSpare)) refuse('宝珠已锁定或已使用');
    if (new Set(beads.map(bead => kindOf(bead).beadOrder)).size > 1) refuse('请选择同阶宝珠');
    return { reward: player.gain({ refId: compound(player, beads), number: 1 }) };
  },

  /** Merges all suitable beads once. The new beads aren't merged further. */
  CmdPreciousBeadOneKeyCompoundReqMsg(player) {
    const groups = groupsToCompound(player.records.CmdPreciousBeadVO.all(), kindOf);
    const made = groups.map(beads => compound(player, beads));
    if (!made.length) refuse('宝珠数量不足');
    return { reward: player.gain(made.map(refId => ({ refId, number: 1 }))) };
  },
});

// ---- Beads in the bag

export function kindOf({ beadRefId }: Bead): Kind {
  return getRow('preciousBeadRef', beadRefId);
}

/** Returns whether a bead can be used up: unused, not enhanced and not locked. */
export function isSpare(bead: Bead): boolean {
  return !bead.slot && !bead.lock && !kindOf(bead).enhanceStage;
}

function spare({ records }: Player): Bead[] {
  return records.CmdPreciousBeadVO.all().filter(isSpare);
}

/** Uses up beads for a better one and returns its id. */
function compound(player: Player, beads: readonly Bead[]): number {
  const { compoundNextRefId, compoundCost } = kindOf(beads[0]);
  if (!compoundNextRefId) refuse('该宝珠无法合成');
  player.pay(compoundCost);
  for (const { beadUniqueId } of beads) player.records.CmdPreciousBeadVO.delete(beadUniqueId);
  return compoundNextRefId;
}

/** Dismantles beads. Refunds the goods spent on enhancing them. */
function resolve(player: Player, beads: readonly Bead[]): Goods[] {
  return mergeGoods(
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

// ---- Rating

/** Updates a bead's score: the power that its attributes would give to a hero who can use all of them. */
export function rate(bead: Bead): void {
  const powers = bead.attribute.map(({ attributeRefId, attributeValue }) => {
    const { attributeType } = getRow('preciousBeadAttributeRef', attributeRefId);
    return attributeValue * (findRow('attributeRef', attributeType)?.fightPowerAdd ?? 0);
  });
  bead.score = Math.round(powers.reduce((sum, power) => sum + power, 0));
}
