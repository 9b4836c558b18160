import type { CmdBattleHorseAttachedSkill, CmdMonsterVO } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';

/** A place for a skill of a horse. Slot 0 holds the one that only this horse has, 1 to 6 what it has learnt. */
export interface HorseSkillSlot {
  /** For slot 0 the `refId` is one of `skillRef`; an empty slot has `emptySlot`. */
  cmd: CmdBattleHorseAttachedSkill;
  /** Whether the slot is still closed. */
  isunlock: boolean;
  /** What opens it. */
  unlockTip?: string;
}

export const emptySlot = -1;

export interface HorseAttribute {
  type: number;
  value: number;
}

/** A horse as screens show it. */
export interface HorseInfo {
  refId: number;
  level: number;
  quality: number;
  att: HorseAttribute[];
  tlBattleHorseSkillInfo: HorseSkillSlot[];
}

/** Whose horse the screen about horses shows. All its tabs share it. */
export interface ShowBattleHoreseInfo {
  /** The hero that the screen was opened for. */
  cmdMonsterVO: CmdMonsterVO;
  selectMonsterUniqueId: Int64;
  /** Where he stands among the heroes of the main team; -1 when he does not. */
  showFormationIndex: number;
  /** Those of the main team who may ride, the weakest first. */
  tlCmdMonsterVOInfo?: readonly CmdMonsterVO[];
}

/** Which horses a list shows: those with a skill of this colour. */
export enum BattleHorseSkillFilter {
  All = 0,
  Red = 1,
  Orange = 2,
  Purple = 3,
}
