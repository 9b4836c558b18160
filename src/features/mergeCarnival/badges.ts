/*
 * Ties the carnival's red dots to the event's tables, with one badge for each page. The combined
 * badge `RDMergeCarnivalAll` lists them by name, so a new page's badge must be added there too.
 */
import { DI } from '#app/controller/di';
import { fromEvent } from '#app/game/red-dot/activity-badges';
import { anyOf, type BadgeRules } from '#app/game/red-dot/badge-rules';
import { carnivalTables as tables } from './table-names';

/**
 * The getter delays reading `actVO` until a badge needs it.
 */
const from = (...names: string[]) => fromEvent(() => DI.ModelMgr.ModelMergeCarnival.actVO, ...names);

export default {
  RDMergeCarnivalAll: anyOf(
    'RDMergeCarnivalExtract',
    'RDMergeCarnivalGift',
    'RDMergeCarnivalPlan',
    'RDMergeCarnivalRank',
    'RDMergeCarnivalShop',
    'RDMergeCarnivalSign',
  ),
  RDMergeCarnivalExtract: from(tables.prizes, tables.drawTasks),
  RDMergeCarnivalGift: from(tables.gifts),
  RDMergeCarnivalPlan: from(tables.plans),
  RDMergeCarnivalRank: from(tables.ranking),
  RDMergeCarnivalShop: from(tables.wares),
  RDMergeCarnivalSign: from(tables.login),
} satisfies BadgeRules;
