import { DI } from '#app/controller/di';
import type { CmdTacticalVO } from '#app/generated/messages';

export type ArrayState = Pick<CmdTacticalVO, 'refId' | 'level' | 'grade'>;

/** Returns the level and grade of an array. Arrays that the player hasn't studied yet have level 0. */
export function stateOf(refId: number): ArrayState {
  return DI.CacheMgr.getCmdTacticalVO(refId) ?? { refId, level: 0, grade: 1 };
}

export function gradeRow(refId: number, grade: number) {
  return DI.Ref.RefMgrtacticalGradeRef.getRef(['refId', 'grade'], refId, grade);
}

/** Returns what an array of this grade does for the heroes in it. */
export function skillText(refId: number, grade: number): string {
  const [skill] = gradeRow(refId, grade)?.skill ?? [];
  return DI.Ref.RefMgrskillRef.getRef('id', skill)?.desc ?? '';
}
