/*
 * Maps the names of the campaign's red dots to the rules that light them. A rule asks either for
 * tasks of one type or for one kind of red point from the server. `RDStageAll` has no source of
 * its own: it combines the twelve other entries by name, so a new entry counts towards it only if
 * its name is added to that list too.
 */
import { TaskShowType } from '#app/enum/task';
import { anyOf, type BadgeRules, fromServer, fromTasks } from '#app/game/red-dot/badge-rules';
import { CmdRedPointType } from '#app/generated/enums';

export default {
  RDStageAll: anyOf(
    'RDTaskMain',
    'RDTaskStar',
    'RDTaskChapter',
    'RDVoyage',
    'RDFast',
    'RDFight',
    'RDGhoul',
    'RDGhoulTask0',
    'RDGrasslandTask1',
    'RDGrasslandTask2',
    'RDTaskSpecialReward',
    'RDStageOnline',
  ),
  RDTaskMain: fromTasks(TaskShowType.Main),
  RDTaskStar: fromTasks(TaskShowType.StarUp),
  RDTaskChapter: fromTasks(TaskShowType.Chapter),
  RDTaskSpecialReward: fromTasks(TaskShowType.SpecialReward),
  RDVoyage: fromServer(CmdRedPointType.mainstage_voyage),
  RDFast: fromServer(CmdRedPointType.mainstage_fast),
  RDFight: fromServer(CmdRedPointType.mainstage_fight),
  RDStageOnline: fromServer(CmdRedPointType.mainstage_online),
  RDGhoul: fromServer(CmdRedPointType.mainstage_ghoul),
  RDGhoulTask0: fromTasks(TaskShowType.DG_1),
  RDGrasslandTask1: fromTasks(TaskShowType.Grassland_1),
  RDGrasslandTask2: fromTasks(TaskShowType.Grassland_2),
} satisfies BadgeRules;
