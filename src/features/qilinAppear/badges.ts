/*
 * Defines the event's red dots: RDKyLinAll combines the five others, each read from the server
 * under ky_lin by its own number. These numbers aren't page ids: RDKyLinZhenFa is 2 here, but its
 * page is 4.
 */
import { anyOf, type BadgeRules, fromServer } from '#app/game/red-dot/badge-rules';
import { CmdRedPointType } from '#app/generated/enums';

export default {
  RDKyLinAll: anyOf('RDKyLinZhenLin', 'RDKyLinZhenFa', 'RDKyLinTanBao', 'RDKyLinTanSuo', 'RDKyLinBaoZang'),
  RDKyLinZhenLin: fromServer(CmdRedPointType.ky_lin, 1),
  RDKyLinZhenFa: fromServer(CmdRedPointType.ky_lin, 2),
  RDKyLinTanBao: fromServer(CmdRedPointType.ky_lin, 3),
  RDKyLinTanSuo: fromServer(CmdRedPointType.ky_lin, 4),
  RDKyLinBaoZang: fromServer(CmdRedPointType.ky_lin, 5),
} satisfies BadgeRules;
