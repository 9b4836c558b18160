import { DI } from '#app/controller/di';
import type { CmdTacticalVO } from '#app/generated/messages';

export type ArrayState = Pick<CmdTacticalVO, 'refId' | 'level' | 'grade'>;

/** How far an array has come. One that the player has not studied yet is at its beginning. */
export function stateOf(refId: number): ArrayState {
  return DI.CacheMgr.getCmdTacticalVO(refId) ?? { refId, level: 0, grade: 1 };
}

export function gradeRow(refId: number, grade: number) {
  return DI.Ref.RefMgrtacticalGradeRef.getRef(['refId', 'grade'], refId, grade);
}

/** What an array of a grade does for whoever stands in it. */
export function skillText(refId: number, grade: number): string {
  const [skill] = gradeRow(refId, grade)?.skill ?? [];
  return DI.Ref.RefMgrskillRef.getRef('id', skill)?.desc ?? '';
}
