/*
 * Creates the badges for battle horses: one has its own class, the other follows a server red
 * point.
 */
import { type BadgeRules, fromServer } from '#app/game/red-dot/badge-rules';
import { CmdRedPointType } from '#app/generated/enums';
import { RDBagBattleHorse } from './rd-bag-battle-horse';

export default {
  RDBagBattleHorse: type => new RDBagBattleHorse(type),
  RDBattleHorseDrawCard: fromServer(CmdRedPointType.summon_battle_horse),
} satisfies BadgeRules;
