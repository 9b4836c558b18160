/*
 * Attaches one badge to `XIN_CHUN_HE_XI` and combines it from four tab badges, one of which is in
 * turn combined from two.
 */
import type { Entries } from '#app/game/main-ui/entries/entry';
import { anyOf, type BadgeRules } from '#app/game/red-dot/badge-rules';

export default {
  XIN_CHUN_HE_XI: { badges: ['RDNewYearAll'] },
} satisfies Entries;

export const badges = {
  RDNewYearAll: anyOf(
    'RDNewYearTabLogin',
    'RDNewYearTabDuiHuan',
    'RDNewYearTabJiaoZiAll',
    'RDNewYearTabLiBao',
  ),
  RDNewYearTabJiaoZiAll: anyOf('RDNewYearTabJiaoZiCaiLiao', 'RDNewYearTabJiaoZiZhiZuo'),
} satisfies BadgeRules;
