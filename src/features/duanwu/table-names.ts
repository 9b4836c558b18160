import { CmdActivityTypeEnum } from '#app/generated/enums';

/** The dragon boat festival, among the events. */
export const boatFestival = CmdActivityTypeEnum.dragonBoat;

/** Its tables, as the server calls them. */
export const boatTables = {
  settings: 'dragonBoatConfigRef',
  /** The lottery, and what many draws bring. */
  prizes: 'dragonBoatDrawRewardRef',
  drawTasks: 'dragonBoatDrawTaskRef',
  /** The race: its boats, what brings tokens for bets, and what may happen on the way. */
  boats: 'dragonBoatTeamRef',
  raceTasks: 'dragonBoatDailyTaskRef',
  incidents: 'dragonBoatEventRef',
  dailyPacks: 'dragonBoatRechargeDayRef',
  packs: 'dragonBoatRechargeActivityRef',
  tiers: 'dragonBoatRechargeAccumRef',
  login: 'dragonBoatLoginTaskRef',
} as const;

/** Pays for bets. */
export const betToken = 280_041;

export interface BoatRow {
  /** 1 to 3. It is also the boat's look. */
  refId: number;
  name: string;
}

export interface RaceTask {
  taskRefId: number;
  desc: string;
  sort: number;
}

export interface IncidentRow {
  refId: number;
  /** With a place for the boat's name. */
  desc: string;
}
