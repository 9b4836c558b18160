import { type BadgeRules, fromServer, perKey } from '#app/game/red-dot/badge-rules';
import { CmdRedPointType } from '#app/generated/enums';

/** The tabs with the gifts and with the applications of others. */
const friendTabs = [2, 3];

export default {
  RDFriendAll: perKey(
    () => friendTabs,
    'RDFriendTabBtn',
    tab => fromServer(CmdRedPointType.friend, tab),
  ),
} satisfies BadgeRules;
