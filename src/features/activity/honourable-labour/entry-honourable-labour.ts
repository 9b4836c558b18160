/*
 * Puts the Labour Day fair on the main screen while its event runs, and builds its badges as a
 * tree. The leaves look at tables of the mayDay activity, an upper badge shows if any badge under
 * it does, and the entry itself carries the top one.
 */
import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';
import { whileOpen } from '#app/game/main-ui/entries/while-open';
import { fromActivity } from '#app/game/red-dot/activity-badges';
import { anyOf, type BadgeRules } from '#app/game/red-dot/badge-rules';
import { CmdActivityTypeEnum } from '#app/generated/enums';
import { honourableLabourTables } from '../fair/tables';

const { mayDay } = CmdActivityTypeEnum;

export default {
  laodongguangrong: {
    open: whileOpen(mayDay, () =>
      DI.CtrlMgr.getCtrlActivity(activities => activities.showLayerActivityHonorableLabor()),
    ),
    end: () => DI.ModelMgr.ModelAct.getActEndTime(mayDay),
    badges: ['RDHonorableLaborAll'],
  },
} satisfies Entries;

/**
 * The names inside `anyOf` are keys of this same object, so renaming a badge means changing both
 * places. The materials badge watches two tables, and reaches the top by way of
 * RDHonorableLaborTabJiaoZiAll.
 */
export const badges = {
  RDHonorableLaborAll: anyOf(
    'RDHonorableLaborTabLogin',
    'RDHonorableLaborTabDuiHuan',
    'RDHonorableLaborTabJiaoZiAll',
    'RDHonorableLaborTabLiBao',
    'RDHonorableLaborRecharge',
  ),
  RDHonorableLaborTabJiaoZiAll: anyOf('RDHonorableLaborTabJiaoZiCaiLiao', 'RDHonorableLaborTabJiaoZiZhiZuo'),
  RDHonorableLaborTabLogin: fromActivity(mayDay, honourableLabourTables.login),
  RDHonorableLaborTabDuiHuan: fromActivity(mayDay, honourableLabourTables.exchange),
  RDHonorableLaborTabLiBao: fromActivity(mayDay, honourableLabourTables.dailyGifts),
  RDHonorableLaborTabJiaoZiCaiLiao: fromActivity(
    mayDay,
    honourableLabourTables.materials,
    'mayDayTaskGiftBoxRewardRef',
  ),
  RDHonorableLaborTabJiaoZiZhiZuo: fromActivity(mayDay, honourableLabourTables.recipes),
  RDHonorableLaborRecharge: fromActivity(mayDay, honourableLabourTables.recharge),
} satisfies BadgeRules;
