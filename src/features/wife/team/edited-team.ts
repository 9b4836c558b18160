import type { CmdMaidTeamItem } from '#app/generated/messages';
import { memberAt, teamSize } from './team-rules';

/** Members by place; the first place is the main beauty's. */
export type Team = readonly (CmdMaidTeamItem | undefined)[];

export function teamOf(items: readonly CmdMaidTeamItem[] = []): Team {
  return Array.from({ length: teamSize }, (_, site) => items.find(item => item.site === site));
}

export function membersOf(team: Team): CmdMaidTeamItem[] {
  return team.filter(member => member !== undefined);
}

export function siteOf(team: Team, refId: number): number {
  return team.findIndex(member => member?.refId === refId);
}

/** Moves a beauty to a place. If she was in the team already, the two swap places. */
export function withBeauty(team: Team, refId: number, site: number): Team {
  const before = siteOf(team, refId);
  const other = team[site];
  return team.map((member, at) => {
    if (at === site) return memberAt(site, refId);
    if (at === before) return other && memberAt(at, other.refId);
    return member;
  });
}

export function withoutSite(team: Team, site: number): Team {
  return team.with(site, undefined);
}
