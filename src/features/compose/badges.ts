/*
 * Badge rules for composing equipment: each equipment type has its own badge, and these add up to
 * the tab's badge and then the overall one.
 */
import { DI } from '#app/controller/di';
import { anyOf, type BadgeRules, counted, perKey } from '#app/game/red-dot/badge-rules';
import { CmdEquipmentType } from '#app/generated/enums';

function canComposeFor(slot: CmdEquipmentType): boolean {
  // One composable piece is enough. A missing result compares as false.
  const pieces = DI.Ref.RefMgrequipmentRef.getTlRef('type', slot);
  return pieces.some(({ refId }) => DI.ModelMgr.ModelEquip.getCanCompose(refId)?.totalNum > 0);
}

export default {
  RDComposeAll: anyOf('RDComposeTabEquipAll'),
  RDComposeTabEquipAll: perKey(
    () => Object.values(CmdEquipmentType).filter(type => typeof type === 'number'),
    'RDComposeTabEquipBtn',
    slot => counted(() => canComposeFor(slot)),
  ),
} satisfies BadgeRules;
