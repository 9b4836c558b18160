import { type BadgeRules, fromServer, perKey } from '#app/game/red-dot/badge-rules';
import { CmdRedPointType } from '#app/generated/enums';

/** Numbers of the tabs with badges: gifts and friend requests. */
const friendTabs = [2, 3];

export default {
  RDFriendAll: perKey(
    () => friendTabs,
    'RDFriendTabBtn',
    tab => fromServer(CmdRedPointType.friend, tab),
  ),
} satisfies BadgeRules;
