/*
 * Gives every equipment slot a badge rule that looks for a piece the player can compose, and lets
 * the overall badge refer to the group of slots by name.
 */
import { DI } from '../../../controller/di';
import { CmdEquipmentType } from '../../../generated/enums';
import { anyOf, type BadgeRules, counted, perKey } from '../badge-rules';
import type { RulesIn } from '../known-rules';

function canComposeFor(slot: CmdEquipmentType): boolean {
  const pieces = DI.Ref.RefMgrequipmentRef.getTlRef('type', slot);
  // One piece is enough. A missing result compares as `undefined > 0`, which is false, and a slot
  // without pieces gives false too.
  return pieces.some(({ refId }) => DI.ModelMgr.ModelEquip.getCanCompose(refId)?.totalNum > 0);
}

/**
 * The object of a numeric enum holds its names as values besides the numbers, so without the
 * filter slots would also turn up as strings.
 */
const rules = {
  RDComposeAll: anyOf('RDComposeTabEquipAll'),
  RDComposeTabEquipAll: perKey(
    () => Object.values(CmdEquipmentType).filter(type => typeof type === 'number'),
    'RDComposeTabEquipBtn',
    slot => counted(() => canComposeFor(slot)),
  ),
} satisfies BadgeRules;
export default rules;

declare module '../known-rules' {
  interface KnownRules extends RulesIn<typeof rules> {}
}
