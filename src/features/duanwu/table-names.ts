import { CmdActivityTypeEnum } from '#app/generated/enums';

/** Activity type of the dragon boat festival. */
export const boatFestival = CmdActivityTypeEnum.dragonBoat;

/** Tables of the festival, by the server's names. */
export const boatTables = {
  settings: 'dragonBoatConfigRef',
  /** The lottery: its prizes, and the rewards for many draws. */
  prizes: 'dragonBoatDrawRewardRef',
  drawTasks: 'dragonBoatDrawTaskRef',
  /** The race: its boats, the tasks that give betting tokens, and the incidents. */
  boats: 'dragonBoatTeamRef',
  raceTasks: 'dragonBoatDailyTaskRef',
  incidents: 'dragonBoatEventRef',
  dailyPacks: 'dragonBoatRechargeDayRef',
  packs: 'dragonBoatRechargeActivityRef',
  tiers: 'dragonBoatRechargeAccumRef',
  login: 'dragonBoatLoginTaskRef',
} as const;

/** Item that players bet with. */
export const betToken = 280_041;

export interface BoatRow {
  /** 1 to 3. Also selects the boat's look. */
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
  /** Text with the placeholder `{0}` for the boat's name. */
  desc: string;
}
