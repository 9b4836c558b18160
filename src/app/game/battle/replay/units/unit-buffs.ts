import { DI } from '#app/controller/di';

/** What a fighter is under the influence of, as it is shown. */
export interface ShownBuff {
  /** Its row of `skillEffectRef`. */
  id: number;
  /** Of each group only the newest one counts. */
  group: number;
  icon: string;
  /** 1 does good, anything else harm. */
  type: number;
  layer: number;
  name: string;
  desc: string;
  talentRefId: readonly number[];
}

/** Whether it stays with somebody who falls. */
export function outlivesDeath(effectId: number): boolean {
  const row = DI.Ref.RefMgrskillEffectRef.getRef('id', effectId);
  return !!row?.buffClean?.some(({ type }) => type === 'noDelete');
}
