/*
 * Defines the three bead slots for combining and the picker that fills them. The first bead picked
 * sets the order that the others must share, while their types can differ.
 */
import { DI } from '#app/controller/di';
import type { CmdPreciousBeadVO } from '#app/generated/messages';
import { MaterialPicker } from '#app/widgets/choices/material-picker';
import type { Int64 } from '#framework/proto/int64';

/** Unique ids of the beads in the three slots. 0 for an empty slot. */
export type BeadSlots = readonly Int64[];

export const slotCount = 3;

/**
 * Pads with 0 and cuts off what exceeds three: [7] becomes [7, 0, 0].
 */
export const inSlots = (ids: readonly Int64[]): BeadSlots =>
  Array.from({ length: slotCount }, (_, at) => ids[at] ?? 0);

const kindOf = (bead: CmdPreciousBeadVO) => DI.ModelMgr.ModelJewel.kindOf(bead);

/** Selects three beads to combine. Excellent ones are never selected automatically. */
export function beadPicker(chosen: BeadSlots): MaterialPicker<CmdPreciousBeadVO> {
  const { ModelJewel } = DI.ModelMgr;
  const candidates = () =>
    ModelJewel.getJewelByOrderAndType(null, null, true)
      .filter(bead => !bead.slot && kindOf(bead)?.compoundNextRefId)
      .sort((left, right) => left.beadRefId - right.beadRefId);
  const clash = (bead: CmdPreciousBeadVO, picked: readonly CmdPreciousBeadVO[]) =>
    picked.length && kindOf(picked[0])?.beadOrder !== kindOf(bead)?.beadOrder ? '请选择同阶宝珠' : undefined;
  const isTooGood = ({ excellent }: CmdPreciousBeadVO) => excellent;
  return new MaterialPicker(
    ModelJewel.materials,
    { candidates, conflict: clash, isTooGood, max: slotCount },
    chosen.filter(Boolean),
  );
}
