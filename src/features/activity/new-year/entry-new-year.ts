/*
 * Puts the New Year fair on the main screen as an entry and defines the red dots of its tabs. The
 * entry carries only `RDNewYearAll`, which gathers the tabs' badges.
 */
import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';
import { whileOpen } from '#app/game/main-ui/entries/while-open';
import { fromActivity } from '#app/game/red-dot/activity-badges';
import { anyOf, type BadgeRules } from '#app/game/red-dot/badge-rules';
import { CmdActivityTypeEnum } from '#app/generated/enums';
import { newYearTables } from '../fair/tables';

const { newYear } = CmdActivityTypeEnum;

export default {
  XIN_CHUN_HE_XI: {
    open: whileOpen(newYear, () =>
      DI.CtrlMgr.getCtrlActivity(activities => activities.showLayerActivityNewYear()),
    ),
    // A function, so that the end is read from the activity model when asked for, not at import.
    end: () => DI.ModelMgr.ModelAct.getActEndTime(newYear),
    badges: ['RDNewYearAll'],
  },
} satisfies Entries;

/**
 * Badges nest: `RDNewYearTabJiaoZiCaiLiao` lights `RDNewYearTabJiaoZiAll`, and that in turn lights
 * `RDNewYearAll`.
 */
export const badges = {
  RDNewYearAll: anyOf(
    'RDNewYearTabLogin',
    'RDNewYearTabDuiHuan',
    'RDNewYearTabJiaoZiAll',
    'RDNewYearTabLiBao',
  ),
  RDNewYearTabJiaoZiAll: anyOf('RDNewYearTabJiaoZiCaiLiao', 'RDNewYearTabJiaoZiZhiZuo'),
  RDNewYearTabLogin: fromActivity(newYear, newYearTables.login),
  RDNewYearTabDuiHuan: fromActivity(newYear, newYearTables.exchange),
  RDNewYearTabLiBao: fromActivity(newYear, newYearTables.dailyGifts),
  RDNewYearTabJiaoZiCaiLiao: fromActivity(newYear, newYearTables.materials),
  RDNewYearTabJiaoZiZhiZuo: fromActivity(newYear, newYearTables.recipes),
} satisfies BadgeRules;
