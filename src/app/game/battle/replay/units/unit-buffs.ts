import { DI } from '#app/controller/di';

/** A buff as the HUD shows it. */
export interface ShownBuff {
  /** Id of its row in `skillEffectRef`. */
  id: number;
  /** Only the newest buff of each group is shown. */
  group: number;
  icon: string;
  /** 1 for buffs, anything else for debuffs. */
  type: number;
  layer: number;
  name: string;
  desc: string;
  talentRefId: readonly number[];
}

/** Whether an effect stays after the fighter's death. */
export function staysAfterDeath(effectId: number): boolean {
  const row = DI.Ref.RefMgrskillEffectRef.getRef('id', effectId);
  return !!row?.buffClean?.some(({ type }) => type === 'noDelete');
}
