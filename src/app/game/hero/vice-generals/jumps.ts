/*
 * Lets a jump to the vice general function open its main screen, with the hero id that
 * `openForFirstHero` supplies for the unlock condition.
 */
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { JumpTargets } from '#app/game/system-task/jump-targets';
import { openForFirstHero } from '../gear/open-gear';
import { unlocks } from '../gear/unlocks';

export default {
  [eCARD_FUNCTION_TYPE.AssistantMonster]: () =>
    openForFirstHero(unlocks.viceGeneral(), heroId => DI.CtrlMgr.CtrlHero.AssistantMonsterMain.load(heroId)),
} satisfies JumpTargets;
