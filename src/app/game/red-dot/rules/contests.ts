/*
 * Maps the badges of contests and rankings to their rules. A leaf names either a kind of server
 * record or a `TaskShowType`, and `anyOf` entries gather leaves under a parent. Parents refer to
 * children by name and not by object, so a parent can stand above its children, as `RDSilkAll`
 * does. The type of the table is then merged into `KnownRules`.
 */
import { DI } from '../../../controller/di';
import { CmdRedPointType } from '../../../generated/enums';
import { TaskShowType } from '../../enum/task';
import { anyOf, type BadgeRules, fromServer, fromTasks, perKey } from '../badge-rules';
import type { RulesIn } from '../known-rules';

/**
 * In `RDRankAll` the key doubles as the sub type of `rank_reward`, so a ranking with key 3 asks
 * for the record (`rank_reward`, 3). `RDMineAll` mixes sources: three kinds of server records and
 * one group of tasks. `satisfies` checks the entries but keeps their exact names; an annotation
 * with `BadgeRules` would leave just that general type for `typeof rules`.
 */
const rules = {
  RDArena: fromServer(CmdRedPointType.platform_fight),
  RDArena2: fromServer(CmdRedPointType.platform_rank),
  RDSky: fromServer(CmdRedPointType.ladder),
  RDRankAll: perKey(
    () => DI.ModelMgr.ModelRank.getTlRankTypeHasRewardInRef(),
    'RDRankReward',
    ranking => fromServer(CmdRedPointType.rank_reward, ranking),
  ),
  RDPeakDuel: fromServer(CmdRedPointType.peakDuel),
  RDStarsApply: fromServer(CmdRedPointType.stars_apply),

  RDSilkAll: anyOf('RDRedSilkRecord', 'RDRedSilkWorship', 'RDRedSilkWalk'),
  RDRedSilkRecord: fromServer(CmdRedPointType.silk_record),
  RDRedSilkWorship: fromServer(CmdRedPointType.silk_worship),
  RDRedSilkWalk: fromServer(CmdRedPointType.silk_walk),

  RDMineAll: anyOf('RDMineOccupy', 'RDMineReward', 'RDMineRecord', 'RDTaskBountyGem'),
  RDMineOccupy: fromServer(CmdRedPointType.mine_occupy),
  RDMineReward: fromServer(CmdRedPointType.mine_reward),
  RDMineRecord: fromServer(CmdRedPointType.mine_record),
  RDTaskBountyGem: fromTasks(TaskShowType.Gem),

  RDThreeVThreeAll: anyOf('RDThreeVThree', 'RDThreeVThreeChallenge'),
  RDThreeVThree: fromTasks(TaskShowType.ThreeVThree),
  RDThreeVThreeChallenge: fromServer(CmdRedPointType.threeVThree),

  RDCampArenaAll: anyOf('RDCampArenaSign', 'RDCampArenaWorship', 'RDCampArenaGuess'),
  RDCampArenaSign: fromServer(CmdRedPointType.sports_sign),
  RDCampArenaWorship: fromServer(CmdRedPointType.sports_worship),
  RDCampArenaGuess: fromServer(CmdRedPointType.sports_guess),

  RDCaptureCityAll: anyOf(
    'RDCaptureCity',
    'RDCaptureCityBattlePass',
    'RDCaptureCityBattlePassTaskWeek',
    'RDCaptureCityBattlePassTaskDay',
  ),
  RDCaptureCity: fromServer(CmdRedPointType.city_open),
  RDCaptureCityBattlePass: fromTasks(TaskShowType.CityBattlePass),
  RDCaptureCityBattlePassTaskWeek: fromTasks(TaskShowType.CityTaskWeek),
  RDCaptureCityBattlePassTaskDay: fromTasks(TaskShowType.CityTaskDay),
} satisfies BadgeRules;
export default rules;

declare module '../known-rules' {
  // The body is empty because the members come from the table through `extends`, so they needn't
  // be repeated here.
  interface KnownRules extends RulesIn<typeof rules> {}
}
