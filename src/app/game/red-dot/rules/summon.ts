/*
 * Maps the badges of summoning, treasure and related shops to rules, nearly all of them leaves
 * that read one server record or group of tasks.
 */
import { CmdRedPointType } from '../../../generated/enums';
import { TaskShowType } from '../../enum/task';
import { anyOf, type BadgeRules, fromServer, fromTasks } from '../badge-rules';
import type { RulesIn } from '../known-rules';

/**
 * `RDSummonAll` covers just the sub types 1 and 2 of `summon`; the other badges here, such as
 * `RDSummonHundred`, don't affect it. The three `RDLoot` badges have a kind each instead of
 * sharing one with sub types.
 */
const rules = {
  RDSummonAll: anyOf('RDSummerNormal', 'RDSummerSuper'),
  RDSummerNormal: fromServer(CmdRedPointType.summon, 1),
  RDSummerSuper: fromServer(CmdRedPointType.summon, 2),
  RDSummonHundred: fromTasks(TaskShowType.SummonHundred),
  RDSummonCrazy: fromServer(CmdRedPointType.summon_crazy_thousand),
  RDTaskActSuperGod: fromTasks(TaskShowType.SuperGod),
  RDWushen: fromServer(CmdRedPointType.wushen),

  RDDragonSoul: fromServer(CmdRedPointType.dragon_soul),
  RDJewelExplore: fromServer(CmdRedPointType.precious_explore),
  RDBattleHorseDrawCard: fromServer(CmdRedPointType.summon_battle_horse),
  RDMysticalShop: fromServer(CmdRedPointType.shop),
  RDTianminghundian: fromServer(CmdRedPointType.tianminghundian),

  RDLoot0: fromServer(CmdRedPointType.treasure_lucky),
  RDLoot1: fromServer(CmdRedPointType.treasure_advanced),
  RDLoot2: fromServer(CmdRedPointType.treasure_super),
} satisfies BadgeRules;
export default rules;

declare module '../known-rules' {
  interface KnownRules extends RulesIn<typeof rules> {}
}
