import type { CmdRedPointType } from '#app/generated/enums';
import type { CmdRedPointVO } from '#app/generated/messages';
import type { Player } from '#sandbox/core/player';

/**
 * Sets the number of a badge that the server counts. The files `badges.ts` of the client's features define the badges.
 *
 * ```ts
 * setBadge(player, CmdRedPointType.mail, unread, CmdMailType.common);
 * ```
 */
export function setBadge(player: Player, kind: CmdRedPointType, number: number, subType = 0): void {
  badgeOf(player, kind, subType).number = number;
}

export function badgeOf({ records }: Player, type: number, subType: number): CmdRedPointVO {
  const badges = records.CmdRedPointVO;
  return badges.find(type, subType) ?? badges.put({ type, subType, todayTips: true });
}
