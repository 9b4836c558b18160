import { type BadgeRules, fromServer } from '#app/game/red-dot/badge-rules';
import { CmdRedPointType } from '#app/generated/enums';

export default {
  RDBattleHorseDrawCard: fromServer(CmdRedPointType.summon_battle_horse),
} satisfies BadgeRules;
