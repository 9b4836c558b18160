/*
 * Saves teams of beauties and takes beauties out of them. A request passes all its checks before
 * anything changes; then each member leaves the teams she was in, and the new team is stored last.
 * `leaveTeams` is also exported for code that changes a beauty outside a team request.
 */
import type { CmdMaidTeamVO } from '#app/generated/messages';
import { canBeSaved, levelToJoin, mainSite, memberAt, teamSize } from '#features/wife/team/team-rules';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow, settingOf } from '#sandbox/core/tables';

type Members = CmdMaidTeamVO['items'];

export default handlers({
  /** Saves a team. Beauties leave their previous teams. */
  CmdMaidTeamReqMsg(player, { cmdMaidTeamVO }) {
    const { refId = 0, items = [] } = cmdMaidTeamVO ?? {};
    getRow('maidTeamRef', refId);
    if (!canBeSaved(items)) refuse('保存失败，需要同时上阵主美人和副美人');
    checkPositions(items);
    const { CmdMaidTeamVO } = player.records;
    checkLevels(player, CmdMaidTeamVO.find(refId)?.items ?? [], items);
    // This must stay between `checkLevels`, which still needs the old members, and `put`, since it
    // would otherwise strip the team just saved.
    for (const member of items) leaveTeams(player, member.refId);
    CmdMaidTeamVO.put({ refId, items: items.map(member => memberAt(member.site, member.refId)) });
  },
});

/** Removes a beauty from all teams. A team without a leader or assistants is emptied. */
export function leaveTeams({ records }: Player, refId: number, { onlyAsMain = false } = {}): void {
  for (const team of records.CmdMaidTeamVO.all()) {
    const place = team.items.find(member => member.refId === refId);
    if (!place || (onlyAsMain && place.site !== mainSite)) continue;
    const others = team.items.filter(member => member !== place);
    team.items = canBeSaved(others) ? others : [];
  }
}

function checkPositions(items: Members): void {
  const sites = new Set(items.map(({ site }) => site));
  const beauties = new Set(items.map(({ refId }) => refId));
  // Valid sites run from `mainSite` to `teamSize - 1`. A set smaller than `items` reveals a site
  // or a beauty given twice.
  const areInside = [...sites].every(site => Number.isInteger(site) && site >= mainSite && site < teamSize);
  if (!areInside || sites.size < items.length || beauties.size < items.length) refuse('位置错误');
}

/** Refuses new members with too low a level. Larger teams require higher levels. */
function checkLevels({ records }: Player, before: Members, items: Members): void {
  const levels = settingOf('maidConfigRef', 'maidTeamNumber');
  const isNew = ({ refId }: Members[number]) => !before.some(member => member.refId === refId);
  const arriving = items.filter(isNew).map(({ refId }) => records.CmdMaidVO.get(refId).level);
  const staying = items.length - arriving.length;
  // The weakest newcomer is measured against the earliest free place. With two members staying and
  // newcomers of levels 9 and 4, level 4 is checked for index 2 and level 9 for index 3.
  arriving.sort((left, right) => left - right);
  const isKnown = arriving.every((level, at) => level >= levelToJoin(staying + at, levels));
  if (!isKnown) refuse('幽会等级不足');
}
