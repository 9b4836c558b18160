/*
 * Defines the badges of the boat festival as a tree. The leaves each follow one table of the
 * activity, `RDDuanWuNongQing` joins the two for packs, and `RDDuanWuAll` lights up for any
 * branch.
 */
import { fromActivity } from '#app/game/red-dot/activity-badges';
import { anyOf, type BadgeRules } from '#app/game/red-dot/badge-rules';
import { boatFestival, boatTables } from './table-names';

/**
 * Fixes the activity, so that the rules name only their table.
 */
const from = (table: string) => fromActivity(boatFestival, table);

export default {
  RDDuanWuAll: anyOf(
    'RDDuanWuSignGift',
    'RDDuanWuShipRun',
    'RDDuanWuEatZongZi',
    'RDDuanWuNongQing',
    'RDDuanWuZongYi',
  ),
  RDDuanWuSignGift: from(boatTables.login),
  RDDuanWuShipRun: from(boatTables.boats),
  RDDuanWuEatZongZi: from(boatTables.prizes),
  RDDuanWuNongQing: anyOf('RDDuanWuDailyLimit', 'RDDuanWuActiveLimit'),
  RDDuanWuDailyLimit: from(boatTables.dailyPacks),
  RDDuanWuActiveLimit: from(boatTables.packs),
  RDDuanWuZongYi: from(boatTables.tiers),
} satisfies BadgeRules;
