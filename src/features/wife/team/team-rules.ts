import { CmdMaidTeamType } from '#app/generated/enums';
import type { CmdMaidTeamItem } from '#app/generated/messages';

/** The one who leads stands at the first place, those who assist her at the others. */
export const mainSite = 0;
export const teamSize = 5;

/** The walks' level that a beauty needs to join a team, by how many are in it. The setting begins with teams of two. */
export function levelToJoin(members: number, levels: Readonly<Record<number, number>>): number {
  return levels[Math.min(Math.max(members + 1, 2), teamSize)] ?? 0;
}

/** Whether a team can be saved: it is empty, or has somebody who leads and somebody who assists. */
export function isWhole(members: readonly CmdMaidTeamItem[]): boolean {
  return !members.length || (members.length > 1 && members.some(({ site }) => site === mainSite));
}

export function memberAt(site: number, refId: number): CmdMaidTeamItem {
  const { main, assist } = CmdMaidTeamType;
  return { refId, site, cmdMaidTeamType: site === mainSite ? main : assist };
}
