/*
 * Defines four badges on the same server red point, told apart by the numbers 1 to 4, and a
 * combined one that the main screen's entry uses.
 */
import { anyOf, type BadgeRules, fromServer } from '#app/game/red-dot/badge-rules';
import { CmdRedPointType } from '#app/generated/enums';

export default {
  RDShareGiftAll: anyOf('RDShareGift', 'RDShareGiftAddMiniApp', 'RDShareGiftInvite', 'RDShareGiftFriendGift'),
  RDShareGift: fromServer(CmdRedPointType.shareGift, 1),
  RDShareGiftAddMiniApp: fromServer(CmdRedPointType.shareGift, 2),
  RDShareGiftInvite: fromServer(CmdRedPointType.shareGift, 3),
  RDShareGiftFriendGift: fromServer(CmdRedPointType.shareGift, 4),
} satisfies BadgeRules;
