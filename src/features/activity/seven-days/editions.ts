/*
 * Describes each event by its texts, tables and state, so that the shared screen can work without
 * knowing which event it shows. Tasks and gifts come from separate tables for each event and are
 * converted row by row into the common `DayTask` and `DayGift`; chests are used as their tables
 * hold them.
 */
import { DI } from '#app/controller/di';
import { NormalInfoType } from '#app/enum/help-text';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import type { Goods } from '#app/ref/row-shapes';
import { type DayGift, type DayTask, goalGift, goalTask, maneuverGift, maneuverTask } from './rows';
import type { SevenDays } from './seven-days';

/** Differences between the two seven-day events, which share one screen. */
export interface Edition {
  /** Page that shows this event in the designs. */
  readonly name: '目标' | '演武';
  readonly help: NormalInfoType;
  readonly badge: RedDotType;
  /** Duration in days. The goals stay open for an eighth day. */
  readonly length: number;
  readonly state: SevenDays;
  tasks(): readonly DayTask[];
  gifts(): readonly DayGift[];
  chests(): readonly { refId: number; point: number; reward: Goods[] }[];
}

/**
 * Has to name each table that `goalEdition` reads. The layer and the page of the goals both take
 * it as their `tables`.
 */
export const goalTables = ['sevenDayGoalTaskRef', 'sevenDayGoalShopRef', 'sevenDayGoalPointRef'] as const;

export const goalEdition: Edition = {
  name: '目标',
  help: NormalInfoType.qirirenwu,
  badge: RedDotType.RDSevenDayGoalAll,
  length: 8,
  // A getter, so that the state is looked up at each use and not while this module loads.
  get state() {
    return DI.ModelMgr.ModelAct.sevenDayGoals;
  },
  tasks: () => DI.Ref.RefMgrsevenDayGoalTaskRef.getRefAll().map(goalTask),
  gifts: () => DI.Ref.RefMgrsevenDayGoalShopRef.getRefAll().map(goalGift),
  chests: () => DI.Ref.RefMgrsevenDayGoalPointRef.getRefAll(),
};

export const maneuverTables = ['taskRef_36', 'sevenDayManeuverShopRef', 'sevenDayManeuverPointRef'] as const;

export const maneuverEdition: Edition = {
  name: '演武',
  help: NormalInfoType.qiriyanwu,
  badge: RedDotType.RDSevenManeuverAll,
  length: 7,
  get state() {
    return DI.ModelMgr.ModelAct.sevenManeuver;
  },
  tasks: () => DI.Ref.RefMgrtaskRef_36.getRefAll().map(maneuverTask),
  gifts: () => DI.Ref.RefMgrsevenDayManeuverShopRef.getRefAll().map(maneuverGift),
  chests: () => DI.Ref.RefMgrsevenDayManeuverPointRef.getRefAll(),
};
