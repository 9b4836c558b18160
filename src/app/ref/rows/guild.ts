/*
 * Types the guild's settings and tables, and states how their rows are identified and linked. The
 * `declare module` block merges these members into `Settings` and `RefRows` and leaves nothing at
 * run time, so `rules` is the one value exported here. A table keyed by a plain `refId` gets no
 * `id` in `rules`; tables with other keys name their fields there.
 */
import type { AttributeEffect, Goods } from '../row-shapes';
import type { TableRules } from '../table-rules';
import type { TaskRow } from './task';

/** Permissions of a guild position: 1 if allowed. */
interface GuildRights {
  nameAlter: number;
  head: number;
  notice: number;
  mail: number;
  apply: number;
  recruit: number;
  dissolve: number;
  quit: number;
  memberSetting: number;
  transferPresident: number;
  appoint: number;
  fire: number;
  /**
   * A permission like the others; the `maxMember` of `guildRef` is a separate value for each guild
   * level.
   */
  maxMember: number;
}

declare module '../ref-rows' {
  interface Settings {
    guildConfigRef: {
      /** Maximum number of donations per member and day. */
      guildContributionMax: number;
      resetGuildConstellationCost: Goods[];
      /** In ten-thousandths. */
      resetGuildConstellationGoldDiscount: number;
      guildJointLevelLimit: number[];
      guildCreateCost: Goods[];
      guildCreateVIPLevel: number;
      guildDefaultNotice: string;
      recruitConsume: Goods[][];
      maxNumberBuy: Record<number, Goods[]>;
      maxNumberBuyInc: number;
      impeachAfterHours: number;
      impeachConsume: Goods[];
      /**
       * Goods, whereas the `nameAlter` of `GuildRights` is a permission flag.
       */
      nameAlter: Goods[];
      guildMailTitleDefault: string;
      mailSendTimes: number;
      bossFreeTimes: number;
      /**
       * The two times below differ in unit: 600 in `effectTimes` and 10 in `bossBuildUpCD` both
       * make ten minutes.
       */
      bossBuffEffect: AttributeEffect[];
      /** Duration of each level, in seconds. */
      effectTimes: number[];
      /** Cooldown in minutes. */
      bossBuildUpCD: number;
      bossBuildUpDesc: string;
    };
  }

  interface RefRows {
    /** One row for each guild level. */
    guildRef: { refId: number; needExp: number; maxMember: number; vicePresident: number };
    guildAuthorityRef: GuildRights & { refId: number; name: string };
    guildIconRef: { refId: number; key: string; name: string; level: number };
    /** `tgType`: 1 guild war, 2 donation, 3 boss. */
    guildLogRef: { refId: number; tgType: number };
    /** Guild skills. `type` is the class of heroes that benefit. */
    guildStarRef: { refId: number; type: number; name: string };
    guildStarLevelRef: {
      starRefId: number;
      starLevel: number;
      cost: Goods[];
      effect: AttributeEffect[];
      isPercent: number;
    };
    guildActiveRef: { refId: number; effect: AttributeEffect[]; cost: Goods[] };
    guildTaskRef: {
      taskRefId: number;
      desc: string;
      reward: Goods[];
      /**
       * Has the shape used by `TaskRow`, but `NonNullable` makes it mandatory for guild tasks.
       */
      finishCondition: NonNullable<TaskRow['finishCondition']>;
      targetLocation?: number;
    };
    guildContributionRef: { refId: number; cost: Goods[]; reward: Goods[] };
    guildDonateRewardRef: { refId: number; need: number; reward: Goods[] };
    guildBossRef: {
      refId: number;
      nextRefId: number;
      name: string;
      modelId: number;
      headId: string;
      stageRefId: number;
      challengeReward: Goods[];
      killReward: Goods[];
    };
    /** `rank` is the first and the last rank, separated by a comma. */
    guildBossRewardRef: { refId: number; bossId: number; rank: string; reward: Goods[] };
  }
}

/**
 * Finding a row of `guildStarLevelRef` takes both fields: skill 2 at level 5 and skill 3 at level
 * 5 are different rows. `nextRefId` points back into `guildBossRef`, so one boss leads to the
 * next.
 */
export const rules: TableRules = {
  guildStarLevelRef: { id: ['starRefId', 'starLevel'], refersTo: { starRefId: 'guildStarRef' } },
  guildTaskRef: { id: ['taskRefId'], refersTo: { targetLocation: 'getAwayRef' } },
  guildBossRef: { refersTo: { nextRefId: 'guildBossRef', modelId: 'ornamentRef', stageRefId: 'stage' } },
  guildBossRewardRef: { refersTo: { bossId: 'guildBossRef' } },
};
