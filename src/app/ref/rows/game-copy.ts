/*
 * Types the settings and table rows of the trials, the expedition, the endless trial and the
 * godwar, and lists in `rules` how rows are identified and linked. `Settings` holds one object per
 * name, while `RefRows` describes a single row of each table. The expedition and the endless trial
 * both build on `LendingTerms`, so a field added there is required in both configurations.
 */
import type { AttributeEffect, Goods, Seat } from '../row-shapes';
import type { TableRules } from '../table-rules';
import type { TrialBuff } from './game-copy-endless-trial';

/** Terms of lending heroes to friends in a mode. */
export interface LendingTerms {
  formationFriedSize: number;
  /** Maximum power of lent heroes, in thousandths of the player's strongest one. */
  selecterRatio: number;
  dispatchReward: Goods[];
}

declare module '../ref-rows' {
  interface Settings {
    /**
     * Lending has its own values per mode. With a `selecterRatio` of 800 and a strongest hero of
     * 50,000 power, lent heroes may have up to 40,000.
     */
    expeditionConfigRef: LendingTerms & {
      expeditionMaxSupport: number;
      expeditionMaxDispatch: number;
      expeditionRebornCost: Goods[];
    };
    endlessTrialConfigRef: LendingTerms & {
      endlessMaxSupport: number;
      endlessMaxDispatch: number;
      /**
       * The buffs lie within the settings themselves, not in a table of `RefRows`, so `rules` has
       * no entry for them.
       */
      buffs: TrialBuff[];
    };
    godwarConfigRef: {
      /** Cooldown in seconds. */
      challengePause: number;
    };
  }

  interface RefRows {
    dailycopyRef: { id: number; name: string; nameIcon: string; itemIcon: string; bgIcon: string };
    /** `fightType` is one `enumBattleType`, or several separated by commas. */
    trialZonesRef: { trialZonesRefId: number; name: string; fightType: string };
    commonTrialRef: {
      refId: number;
      type: number;
      stageRefId: number;
      name: string;
      playerLevel: number;
      power: number;
      preRefId: number;
    };
    expeditionRef: { refId: number; expeditionStage: number; stageRefId: number };
    /**
     * A reward is found by `refId` and `boxId` together; `preExpeditionStage` is not part of the
     * key.
     */
    expeditionRewardRef: { refId: number; boxId: number; preExpeditionStage: number; reward: Goods[] };
    endlessTrialRankRewardRef: {
      refId: number;
      rangeMin: number;
      rangeMax: number;
      reward: Goods[];
      defaultTip: string;
      defaultModelId: number;
    };
    /**
     * `reward` lists ids of goods without amounts.
     */
    endlessTrailRewardPreviewRef: { id: number; reward: number[] };
    godwarRef: Seat & { stageRefId: number; icon: number; bodyRefId: string };
    /**
     * Reached through `type` of `godwarRef`, so one row's buffs count for several seats.
     */
    godwarTypeRef: { refId: number; arenaRank: number; buff: AttributeEffect[] };
  }
}

export const rules: TableRules = {
  trialZonesRef: { id: ['trialZonesRefId', 'name'], refersTo: { trialZonesRefId: 'dailycopyRef' } },
  commonTrialRef: { refersTo: { stageRefId: 'stage', preRefId: 'commonTrialRef' } },
  expeditionRef: { id: ['refId', 'expeditionStage'], refersTo: { stageRefId: 'stage' } },
  expeditionRewardRef: { id: ['refId', 'boxId'] },
  endlessTrialRankRewardRef: { refersTo: { defaultModelId: 'ornamentRef' } },
  endlessTrailRewardPreviewRef: { refersTo: { reward: 'goods' } },
  godwarRef: { refersTo: { type: 'godwarTypeRef', stageRefId: 'stage', icon: 'monsterRef' } },
};
