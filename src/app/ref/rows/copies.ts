/*
 * Describes to the compiler the rows of the tables behind the copies hall, the map expedition and
 * the modes played with other servers, and states in `rules` how those rows are identified and
 * linked. The declarations merge into `RefRows` and have no effect at run time, where `rules` is
 * what remains. Rows point at each other by plain numbers: a cell in `epicGridRef` leads to a
 * stage and an event, and an effect of that event can lead on to a talk. A column renamed in a row
 * type therefore has to be renamed in `rules` as well.
 */
import type { AttributeEffect, Condition, Goods, RankReward } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    // ---- The copies hall
    dailycopyRef: { id: number; name: string; nameIcon: string; itemIcon: string; bgIcon: string };
    /** `fightType` is an `enumBattleType`, or several joined by commas. */
    trialZonesRef: { trialZonesRefId: number; name: string; fightType: string };
    /**
     * `preRefId` points back into this same table, so trials can form a chain: a row 12 with
     * `preRefId` 11 follows row 11. `stageRefId` leads out of it, to `stage`.
     */
    commonTrialRef: {
      refId: number;
      type: number;
      stageRefId: number;
      name: string;
      playerLevel: number;
      power: number;
      preRefId: number;
    };
    /**
     * `refId` alone doesn't identify a row. (1, 1) and (1, 2) are two stages under one `refId`.
     */
    expeditionRef: { refId: number; expeditionStage: number; stageRefId: number };
    expeditionRewardRef: { refId: number; boxId: number; preExpeditionStage: number; reward: Goods[] };
    endlessTrialRankRewardRef: {
      refId: number;
      rangeMin: number;
      rangeMax: number;
      reward: Goods[];
      defaultTip: string;
      /**
       * An id of `ornamentRef`, although the name speaks of a model.
       */
      defaultModelId: number;
    };
    /**
     * Bare ids of goods, unlike the `Goods[]` rewards of the neighbouring tables.
     */
    endlessTrailRewardPreviewRef: { id: number; reward: number[] };
    /**
     * `icon` holds an id of `monsterRef`, not the name of a picture. `type` leads to the buffs in
     * `godwarTypeRef`, which seats of one type share.
     */
    godwarRef: Seat & { stageRefId: number; icon: number; bodyRefId: string };
    godwarTypeRef: { refId: number; arenaRank: number; buff: AttributeEffect[] };

    // ---- The expedition on the map
    epicStageRef: {
      refId: number;
      name: string;
      desc: string;
      picUrl: string;
      ziUrl: string;
      backUrl: string;
      mapId: string;
      initX: number;
      initY: number;
      posY: number;
      talkId?: number;
      reward: Goods[];
      openNeed: Condition[];
    };
    /**
     * Coordinates repeat from stage to stage, so a cell needs its `stageRefId` to be identified.
     */
    epicGridRef: {
      stageRefId: number;
      gridX: number;
      gridY: number;
      eventRefId: number;
      preEventRefId: number;
    };
    epicEventRef: {
      refId: number;
      model: number;
      aniUrl: string;
      /**
       * One click can carry several effects. Every field is optional, so test for a field before
       * using it.
       */
      clickEffect: {
        type?: string;
        talkId?: number;
        position?: string;
        reward?: Goods[];
        randomMonster?: { refId: number; star: number; level: number }[];
        npcRefId?: number;
      }[];
    };
    /**
     * Here `stageRefId` is an id of `stage`, whereas the column of the same name in `epicGridRef`
     * is an id of `epicStageRef`.
     */
    epicNpcRef: { refId: number; stageRefId: number };
    epicTalkRef: {
      refId: number;
      desc: { params: { tlTalk: { desc: string; icon?: string; name: string; delay: number }[] } }[];
    };

    // ---- Played with other servers
    mineLevelRef: {
      refId: number;
      level: number;
      name: string;
      cost: number;
      huge: number;
      /** Pictures: common or huge, free or held. */
      mineNLv: string;
      mineNGlv: string;
      mineSlv: string;
      mineSGlv: string;
      mineShowlv: string;
      tipsReward: Goods[];
    };
    bossServerRef: {
      refId: number;
      name: string;
      level: number;
      ornamentRefId: number;
      monsterRefId: number;
    };
    bossServerRankRef: RankReward;
    culminationRef: Seat & { ornamentRefId: number };
    /**
     * The reward hangs on the type: changing it changes it for all seats of `culminationRef` with
     * that `type`.
     */
    culminationTypeRef: { refId: number; reward: Goods[]; ornamentRefId: number };
    starsChallengeRef: { refId: number; stageRefId: number };
  }
}

/** A seat of honour, and who keeps it until a player takes it. */
interface Seat {
  refId: number;
  type: number;
  name: string;
  level: number;
  head: number;
  avatarFrameRefId: number;
}

export const rules: TableRules = {
  trialZonesRef: { id: ['trialZonesRefId', 'name'], refersTo: { trialZonesRefId: 'dailycopyRef' } },
  commonTrialRef: { refersTo: { stageRefId: 'stage', preRefId: 'commonTrialRef' } },
  expeditionRef: { id: ['refId', 'expeditionStage'], refersTo: { stageRefId: 'stage' } },
  expeditionRewardRef: { id: ['refId', 'boxId'] },
  endlessTrialRankRewardRef: { refersTo: { defaultModelId: 'ornamentRef' } },
  endlessTrailRewardPreviewRef: { refersTo: { reward: 'goods' } },
  godwarRef: { refersTo: { type: 'godwarTypeRef', stageRefId: 'stage', icon: 'monsterRef' } },
  epicStageRef: { refersTo: { talkId: 'epicTalkRef' } },
  epicGridRef: {
    id: ['stageRefId', 'gridX', 'gridY'],
    refersTo: { stageRefId: 'epicStageRef', eventRefId: 'epicEventRef' },
  },
  epicNpcRef: { refersTo: { stageRefId: 'stage' } },
  bossServerRef: { refersTo: { ornamentRefId: 'ornamentRef', monsterRefId: 'monsterRef' } },
  culminationRef: { refersTo: { type: 'culminationTypeRef', ornamentRefId: 'ornamentRef' } },
  culminationTypeRef: { refersTo: { ornamentRefId: 'ornamentRef' } },
  starsChallengeRef: { refersTo: { stageRefId: 'stage' } },
};
