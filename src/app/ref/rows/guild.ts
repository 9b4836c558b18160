import type { AttributeEffect, Goods } from '../row-shapes';
import type { TableRules } from '../table-rules';
import type { TaskRow } from './task';

/** What a member's position allows: 1 when it does. */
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
  maxMember: number;
}

declare module '../ref-rows' {
  interface Settings {
    guildConfigRef: {
      /** How often a member may donate a day. */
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
      nameAlter: Goods[];
      guildMailTitleDefault: string;
      mailSendTimes: number;
      bossFreeTimes: number;
      bossBuffEffect: AttributeEffect[];
      /** How long each level lasts, in seconds. */
      effectTimes: number[];
      /** In minutes. */
      bossBuildUpCD: number;
      bossBuildUpDesc: string;
    };
  }

  interface RefRows {
    /** A row for each level of a guild. */
    guildRef: { refId: number; needExp: number; maxMember: number; vicePresident: number };
    guildAuthorityRef: GuildRights & { refId: number; name: string };
    guildIconRef: { refId: number; key: string; name: string; level: number };
    /** `tgType`: 1 guild war, 2 donation, 3 boss. */
    guildLogRef: { refId: number; tgType: number };
    /** The guild's skills. `type` is the class of the heroes whom they help. */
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
    /** `rank` holds the first and the last rank, joined by a comma. */
    guildBossRewardRef: { refId: number; bossId: number; rank: string; reward: Goods[] };
  }
}

export const rules: TableRules = {
  guildStarLevelRef: { id: ['starRefId', 'starLevel'], refersTo: { starRefId: 'guildStarRef' } },
  guildTaskRef: { id: ['taskRefId'], refersTo: { targetLocation: 'getAwayRef' } },
  guildBossRef: { refersTo: { nextRefId: 'guildBossRef', modelId: 'ornamentRef', stageRefId: 'stage' } },
  guildBossRewardRef: { refersTo: { bossId: 'guildBossRef' } },
};
