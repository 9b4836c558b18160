/*
 * Builds the overall badge of the captured cities from four others: one based on a server notice
 * and three on types of tasks. A further badge must also be listed in `anyOf` to count there.
 */
import { TaskShowType } from '#app/enum/task';
import { anyOf, type BadgeRules, fromServer, fromTasks } from '#app/game/red-dot/badge-rules';
import { CmdRedPointType } from '#app/generated/enums';

export default {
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
