import type { CmdBattleHorseAttachedSkill, CmdMonsterVO } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';

/** Slot for a skill. Slot 0 holds the exclusive skill, 1 to 6 the learnt ones. */
export interface HorseSkillSlot {
  /** Skill in the slot. In slot 0, `refId` is an id of `skillRef`. In empty slots it is `emptySlot`. */
  cmd: CmdBattleHorseAttachedSkill;
  /** Whether the slot is still locked, in spite of the name. */
  isunlock: boolean;
  /** Condition that unlocks the slot. */
  unlockTip?: string;
}

export const emptySlot = -1;

export interface HorseAttribute {
  type: number;
  value: number;
}

/** Horse data for screens. */
export interface HorseInfo {
  refId: number;
  level: number;
  quality: number;
  att: HorseAttribute[];
  tlBattleHorseSkillInfo: HorseSkillSlot[];
}

/** Hero whose horse the stable shows. All tabs share this object. */
export interface ShowBattleHoreseInfo {
  /** Hero that the stable was opened for. */
  cmdMonsterVO: CmdMonsterVO;
  selectMonsterUniqueId: Int64;
  /** Index in `tlCmdMonsterVOInfo`. -1 if the hero isn't in the main team. */
  showFormationIndex: number;
  /** Heroes of the main team who can ride, sorted by power, weakest first. */
  tlCmdMonsterVOInfo?: readonly CmdMonsterVO[];
}

/** Filter for horses that have a skill of this colour. */
export enum BattleHorseSkillFilter {
  All = 0,
  Red = 1,
  Orange = 2,
  Purple = 3,
}
