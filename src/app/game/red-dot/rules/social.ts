/*
 * Maps the badges of chat, friends and mail to server records, with a rule per channel and per
 * tab, and a total for mail.
 */
import { CmdChatChannel, CmdMailType, CmdRedPointType } from '../../../generated/enums';
import { type BadgeRules, fromServer, perKey, sumOf } from '../badge-rules';
import type { RulesIn } from '../known-rules';

/** Private messages are marked at the friend who sent them. */
const chatChannels = [
  CmdChatChannel.World,
  CmdChatChannel.Guild,
  CmdChatChannel.System,
  CmdChatChannel.Zone,
  CmdChatChannel.Cross_Server,
];

/** The tabs with the gifts and with the applications of others. */
const friendTabs = [2, 3];

/**
 * Channels and tabs are both key and sub type, so friend tab 2 asks for (`friend`, 2). Mail needs
 * a sum: with 2, 0 and 3 unread it shows 5, whereas `firstNumber` would stop at 2.
 */
const rules = {
  RDChatAll: perKey(
    () => chatChannels,
    'RDChatTabBtn',
    channel => fromServer(CmdRedPointType.chat, channel),
  ),
  RDFriendAll: perKey(
    () => friendTabs,
    'RDFriendTabBtn',
    tab => fromServer(CmdRedPointType.friend, tab),
  ),

  RDMail: sumOf('RDMail0', 'RDMail1', 'RDMail2'),
  RDMail0: fromServer(CmdRedPointType.mail, CmdMailType.common),
  RDMail1: fromServer(CmdRedPointType.mail, CmdMailType.notice),
  RDMail2: fromServer(CmdRedPointType.mail, CmdMailType.letter),
} satisfies BadgeRules;
export default rules;

declare module '../known-rules' {
  interface KnownRules extends RulesIn<typeof rules> {}
}
