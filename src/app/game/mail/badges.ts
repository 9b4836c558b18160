/*
 * Defines one badge for each kind of mail, fed by the server, and a parent badge that sums up the
 * three.
 */
import { type BadgeRules, fromServer, sumOf } from '#app/game/red-dot/badge-rules';
import { CmdMailType, CmdRedPointType } from '#app/generated/enums';

export default {
  RDMail: sumOf('RDMail0', 'RDMail1', 'RDMail2'),
  RDMail0: fromServer(CmdRedPointType.mail, CmdMailType.common),
  RDMail1: fromServer(CmdRedPointType.mail, CmdMailType.notice),
  RDMail2: fromServer(CmdRedPointType.mail, CmdMailType.letter),
} satisfies BadgeRules;
