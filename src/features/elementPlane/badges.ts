/*
 * Gives the tab's badge the number of challenges left, or 0 while the function is closed or
 * `challengeInfo` is not there.
 */
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { type BadgeRules, counted } from '#app/game/red-dot/badge-rules';

export default {
  RDElementPlaneTab: counted(() => {
    const isOpen = DI.ModelMgr.ModelTask.checkOpen(eCARD_FUNCTION_TYPE.ElementPlane, false);
    return isOpen ? Number(DI.ModelMgr.ModelElementPlane.challengeInfo?.challengeLeftCount ?? 0) : 0;
  }),
} satisfies BadgeRules;
