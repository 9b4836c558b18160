import { DI } from '#app/controller/di';
import type { CmdGuildwarCSPlayer } from '#app/generated/messages';
import { settingsOf } from '#app/ref/settings';

// The functions below need `guildwarConfigRef` and `guildwarGradeRef`.

export const warSetting = settingsOf('guildwarConfigRef');

/** Returns the maximum level of the attackers' bonus. */
export function highestGrade(): number {
  return DI.Ref.RefMgrguildwarGradeRef.getRefAll().at(-1)?.refId ?? 0;
}

/** Whether the player may attack in this war. */
export function mayAttack(): boolean {
  return DI.ModelMgr.ModelGuildWar.OpenInfoCs?.playerAttend !== false;
}

/** Returns the number of attacks that the player has left, also as text such as "3/5". */
export function attacksLeft(player: CmdGuildwarCSPlayer | null | undefined): { left: number; text: string } {
  const most = warSetting('challengeTimes');
  const left = mayAttack() ? Math.max(most - (player?.challengeTimes ?? 0), 0) : 0;
  return { left, text: `${left}/${most}` };
}
