import { CmdMaidTeamType } from '#app/generated/enums';
import type { CmdMaidTeamItem } from '#app/generated/messages';

/** Place of the main beauty; the others are assistants. */
export const mainSite = 0;
export const teamSize = 5;

/** Level that a beauty needs to join a team with this many members. The setting starts at teams of two. */
export function levelToJoin(members: number, levels: Readonly<Record<number, number>>): number {
  return levels[Math.min(Math.max(members + 1, 2), teamSize)] ?? 0;
}

/** Whether a team can be saved: it is empty, or has a main beauty and at least one assistant. */
export function canBeSaved(members: readonly CmdMaidTeamItem[]): boolean {
  return !members.length || (members.length > 1 && members.some(({ site }) => site === mainSite));
}

export function memberAt(site: number, refId: number): CmdMaidTeamItem {
  const { main, assist } = CmdMaidTeamType;
  return { refId, site, cmdMaidTeamType: site === mainSite ? main : assist };
}
