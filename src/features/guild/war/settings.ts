import { DI } from '#app/controller/di';
import type { CmdGuildwarCSPlayer } from '#app/generated/messages';
import { settingsOf } from '#app/ref/settings';

// `guildwarConfigRef` and `guildwarGradeRef` have to be loaded.

export const warSetting = settingsOf('guildwarConfigRef');

/** How strong a guild's attackers can become at most. */
export function highestGrade(): number {
  return DI.Ref.RefMgrguildwarGradeRef.getRefAll().at(-1)?.refId ?? 0;
}

/** Whether the player may attack at all in this war. */
export function mayAttack(): boolean {
  return DI.ModelMgr.ModelGuildWar.OpenInfoCs?.playerAttend !== false;
}

/** How many attacks the player has left, also as "3/5". */
export function attacksLeft(player: CmdGuildwarCSPlayer | null | undefined): { left: number; text: string } {
  const most = warSetting('challengeTimes');
  const left = mayAttack() ? Math.max(most - (player?.challengeTimes ?? 0), 0) : 0;
  return { left, text: `${left}/${most}` };
}
