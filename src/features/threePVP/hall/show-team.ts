/*
 * Turns a team into texts and list rows. `showTeam` fills a row with the team's name, power,
 * requirements and members, and calls the given `join` when its button is tapped, so it sends
 * nothing itself. `requirementTexts` is shared with the tab of the player's own team.
 */
import type { CmdThreeVThreeTeamInfo } from '#app/generated/messages';
import { FW } from '#framework/fw';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { places, showMemberHead, write, writePower } from '../members';

/**
 * Marks a requirement that isn't set. A limit of 0 is not the same and is written as a number.
 */
const noLimit = -1;
const teamSize = 3;

/** Returns a team's minimum level and power as texts. */
export function requirementTexts({
  levelLimit,
  powerLimit,
}: CmdThreeVThreeTeamInfo): [level: string, power: string] {
  const free = FW.G_W('无限制');
  return [
    write('等级:{0}', levelLimit === noLimit ? free : levelLimit),
    write('战力:{0}', powerLimit === noLimit ? free : BigNum.shortNumNew(powerLimit)),
  ];
}

/** Shows a team in a list, with a button to join it. */
export function showTeam(row: Component, team: CmdThreeVThreeTeamInfo, join: () => void): void {
  const { teamName, totalPower, memberList } = team;
  const [level, power] = requirementTexts(team);
  row.tm('lb_team_name').text = teamName;
  row.tm('lb_team_power').text = writePower(totalPower);
  row.tm('lb_level').text = level;
  row.tm('lb_power').text = power;
  // Joining is offered with up to two members; a third makes the team full.
  row.setSelectedPage('canAdd', memberList.length < teamSize);
  for (const [at, place] of places.entries()) {
    const slot = row.tm(`com_player_${place}`);
    const member = memberList[at];
    // Set for free places too, so that a reused row doesn't keep the members of another team.
    slot.setSelectedPage('add', !!member);
    slot.setSelectedPage('team', !!member?.captain);
    if (member) showMemberHead(slot.tm('com_icon'), member);
  }
  row.tm('btn_add').setClick(join);
}
