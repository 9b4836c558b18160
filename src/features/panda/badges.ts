/*
 * Derives the festival's red dots from the state of its event, one rule for each page and one,
 * `RDPandaAll`, that combines those five for the entry on the main screen.
 */
import { DI } from '#app/controller/di';
import { fromEvent } from '#app/game/red-dot/activity-badges';
import { anyOf, type BadgeRules } from '#app/game/red-dot/badge-rules';
import { PandaRefName } from './table-names';

/**
 * `actVO` is read inside a function, so the rules use the model's state at the time of checking
 * and don't need it when this module loads.
 */
const from = (...names: PandaRefName[]) => fromEvent(() => DI.ModelMgr.ModelPanda.actVO, ...names);

export default {
  RDPandaAll: anyOf('RDPandaCharge', 'RDPandaFlower', 'RDPandaLamp', 'RDPandaLogin', 'RDPandaLottery'),
  RDPandaCharge: from(PandaRefName.PandaRechargeAccumRef),
  RDPandaFlower: from(PandaRefName.PandaRechargeDayRef, PandaRefName.PandaRechargeLimitRef),
  RDPandaLamp: from(PandaRefName.PandaQuestionRef),
  RDPandaLogin: from(PandaRefName.PandaLoginTaskRef),
  RDPandaLottery: from(PandaRefName.PandaDrawRewardRef, PandaRefName.PandaDrawTaskRef),
} satisfies BadgeRules;
