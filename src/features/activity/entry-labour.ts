/*
 * Attaches one badge to `laodongguangrong` and builds it in two levels: among its five parts,
 * `RDHonorableLaborTabJiaoZiAll` is itself combined from two badges.
 */
import type { Entries } from '#app/game/main-ui/entries/entry';
import { anyOf, type BadgeRules } from '#app/game/red-dot/badge-rules';

export default {
  laodongguangrong: { badges: ['RDHonorableLaborAll'] },
} satisfies Entries;

export const badges = {
  RDHonorableLaborAll: anyOf(
    'RDHonorableLaborTabLogin',
    'RDHonorableLaborTabDuiHuan',
    'RDHonorableLaborTabJiaoZiAll',
    'RDHonorableLaborTabLiBao',
    'RDHonorableLaborRecharge',
  ),
  RDHonorableLaborTabJiaoZiAll: anyOf('RDHonorableLaborTabJiaoZiCaiLiao', 'RDHonorableLaborTabJiaoZiZhiZuo'),
} satisfies BadgeRules;
