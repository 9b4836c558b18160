/*
 * Draws the two team areas of the main screen: the player's own team and the best team. Both
 * functions take their data as arguments, spread the members over the three places and can be
 * called again for each redraw. The figures belong to the caller, which has to clear them.
 */
import { DI } from '#app/controller/di';
import type { CmdThreeVThreeHomePageRspMsg, CmdThreeVThreeTeamInfo } from '#app/generated/messages';
import type { Figures } from '#app/unit-ani/figures';
import { rankText } from '#app/widgets/players/show-rank';
import { FW } from '#framework/fw';
import { BigNum } from '#libutil/big-num';
import { Component } from '#platform/ui/component';
import { openCard, places, showMemberHead, write } from './members';

/** Shows the player's team. Tapping a free place opens the list of players to invite. */
export function showOwnTeam(com: Component, { memberList, ...team }: CmdThreeVThreeTeamInfo): void {
  const rank = rankText(team.rank, '第{0}名');
  // A team that hasn't signed up gets a fixed text, whatever its rank says.
  com.tm('lb_my_rank').text = team.signUp ? rank : FW.G_W('未报名');
  com.tm('lb_my_score').text = write('积分：{0}', team.score);
  com.tm('lb_my_power').text = write('战力：{0}', BigNum.shortNumNew(team.totalPower));
  com.tm('lb_rank_title').text = team.teamName;
  for (const [at, place] of places.entries()) {
    const slot = com.tm(`com_team_info_${place}`);
    const member = memberList[at];
    slot.setSelectedPage('add', !!member);
    slot.setSelectedPage('team', !!member?.captain);
    if (member) showMemberHead(slot.tm('com_icon'), member);
    // Taken places get a handler as well, one that does nothing, so a place filled since the last
    // redraw no longer opens the list.
    slot.setClick(() => {
      if (!member) DI.CtrlMgr.Ctrl3v3!.Proxy3v3AddPalyerMain.load();
    });
  }
}

type Leading = Pick<CmdThreeVThreeHomePageRspMsg, 'showTeam' | 'serverName'>;

/** Shows the figures of the best team, with its captain in the middle. */
export function showLeader(com: Component, { showTeam, serverName }: Leading, figures: Figures): void {
  // A copy, because the swap below would otherwise reorder the members in the model. Without a
  // best team it is empty and all places are hidden.
  const members = [...(showTeam?.memberList ?? [])];
  com.setSelectedPage('hasTopTeam', members.length > 0);
  com.tm('lb_title').text = showTeam ? serverName : '';
  com.tm('lb_team_name').text = showTeam?.teamName ?? '';
  com.tm('lb_score').text = write('积分：{0}', showTeam?.score ?? 0);
  com.tm('lb_power').text = String(showTeam?.totalPower ?? 0);
  // The result is -1 without a captain and 0 if he is already first, and neither needs a swap.
  // With the captain at 2, members A, B, C become C, B, A.
  const captain = members.findIndex(member => member.captain);
  if (captain > 0) [members[0], members[captain]] = [members[captain], members[0]];
  for (const [at, place] of places.entries()) {
    const slot = com.tm(`com_playerInfo_${place}`);
    const member = members[at];
    // Visibility is set before free places are skipped, or a figure from an earlier team would
    // stay on show.
    slot.visible = !!member;
    if (!member) continue;
    slot.tm('lb_name').text = member.nickname;
    slot.setSelectedIndex('isTeam', member.captain);
    slot.setClick(() => openCard(member));
    figures.show(slot.tm('pos', Component), member.bodyRefId);
  }
}
