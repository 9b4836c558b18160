/*
 * Declares the main screen entry of the Sweeping Day event and the badges behind its red dot. The
 * entry opens the fair through `whileOpen` and shows `RDSweepingDayAll`, which gathers the badges
 * of the pages; those are derived from the tables of the event.
 */
import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';
import { whileOpen } from '#app/game/main-ui/entries/while-open';
import { fromActivity } from '#app/game/red-dot/activity-badges';
import { anyOf, type BadgeRules } from '#app/game/red-dot/badge-rules';
import { CmdActivityTypeEnum } from '#app/generated/enums';
import { sweepingDayTables } from '../fair/tables';

const { sweepingDay } = CmdActivityTypeEnum;

export default {
  qingmingtaqing: {
    open: whileOpen(sweepingDay, () =>
      DI.CtrlMgr.getCtrlActivity(activities => activities.showLayerActivitySweepingDay()),
    ),
    // A function, so the end is looked up when it is asked for, not when the module loads.
    end: () => DI.ModelMgr.ModelAct.getActEndTime(sweepingDay),
    badges: ['RDSweepingDayAll'],
  },
} satisfies Entries;

/**
 * The rules form a tree: materials or recipes light `RDSweepingDayTabJiaoZiAll`, which in turn
 * lights `RDSweepingDayAll`. A badge missing from that top rule doesn't reach the entry.
 */
export const badges = {
  RDSweepingDayAll: anyOf(
    'RDSweepingDayTabLogin',
    'RDSweepingDayTabDuiHuan',
    'RDSweepingDayTabJiaoZiAll',
    'RDSweepingDayTabLiBao',
    'RDSweepingDayRecharge',
  ),
  RDSweepingDayTabJiaoZiAll: anyOf('RDSweepingDayTabJiaoZiCaiLiao', 'RDSweepingDayTabJiaoZiZhiZuo'),
  RDSweepingDayTabLogin: fromActivity(sweepingDay, sweepingDayTables.login),
  RDSweepingDayTabDuiHuan: fromActivity(sweepingDay, sweepingDayTables.exchange),
  RDSweepingDayTabLiBao: fromActivity(sweepingDay, sweepingDayTables.dailyGifts),
  RDSweepingDayTabJiaoZiCaiLiao: fromActivity(
    sweepingDay,
    sweepingDayTables.materials,
    'sweepingDayTaskDumplingsRewardRef',
  ),
  RDSweepingDayTabJiaoZiZhiZuo: fromActivity(sweepingDay, sweepingDayTables.recipes),
  RDSweepingDayRecharge: fromActivity(sweepingDay, sweepingDayTables.recharge),
} satisfies BadgeRules;
